import Button from '@mui/material/Button'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'

type Commented = { itemId?: string | null; artistId?: string | null }

/** Target and tap of a link to an item's comments; `name` is the screen that the event names. */
export function useItemCommentLink({ itemId, artistId }: Commented, name?: string) {
  const track = useTrackWithKey()
  return {
    href: generatePath(routes.ItemComment, { itemId: itemId ?? '' }),
    onClick: () => track('click_comment', { artistId, name }),
  }
}

export function ItemCommentLink({ commentCount, ...item }: Commented & { commentCount?: number | null }) {
  const { t } = useTranslator('userItemDetail')
  const link = useItemCommentLink(item, 'store_detail')
  return (
    <Button
      variant="text"
      aria-label={`${t('comment')} ${commentCount ?? 0}`}
      {...link}
      sx={{ ml: 'auto', gap: 1, minWidth: 44, minHeight: 44, flexShrink: 0, borderRadius: 1 }}
    >
      <Icons.Reply fontSize="small" />
      <Typography variant="body2" component="span" color="textSecondary" noWrap>
        {commentCount ?? 0}
      </Typography>
    </Button>
  )
}
