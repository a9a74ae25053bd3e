import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { useLoginGate } from '#/components/login/loginGate'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { generatePath, routes } from '#/shell/navigation/routes'

type Author = { id: string; displayName?: string | null; avatar?: { smallUri?: string | null } | null }

/** Avatar and name, leading to the profile. */
export function AuthorLink({ author }: { author: Author }) {
  const { handleLoginModal } = useLoginGate()
  return (
    <ButtonBase
      href={generatePath(routes.UserProfile, { userId: author.id })}
      onClick={handleLoginModal()}
      sx={{ minWidth: 0, gap: 2, borderRadius: '14px', ...aboveTapArea }}
    >
      <Avatar src={author.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
      <Typography variant="subtitle1" component="span" noWrap>
        {author.displayName}
      </Typography>
    </ButtonBase>
  )
}
