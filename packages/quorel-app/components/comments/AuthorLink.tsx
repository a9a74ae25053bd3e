import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import type { LinkedUser } from '#/components/items/UserLink'
import { useLoginGate } from '#/components/login/loginGate'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { generatePath, routes } from '#/shell/navigation/routes'

/** Avatar and name, leading to the profile. */
export function AuthorLink({ author }: { author: LinkedUser }) {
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
