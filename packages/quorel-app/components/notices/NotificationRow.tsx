import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, MenuListItem, SkeletonText } from 'quorel-ui'
import type {
  NotificationBoxFragment,
  OrganizationNotificationBoxFragment,
} from '#/api/fragments/organization.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { noticeTarget } from './noticeTarget'

export type Notice = NotificationBoxFragment | OrganizationNotificationBoxFragment
type Artist = Pick<NonNullable<OrganizationNotificationBoxFragment['artist']>, 'avatar'> | null

export const isOfficialNotification = (notice: Notice): notice is OrganizationNotificationBoxFragment =>
  !('date' in notice)

export const formattedDateOf = (notice: Notice) =>
  isOfficialNotification(notice) ? notice.formattedCreatedAt : notice.formattedDate

/** Stands above the title of an official notice. */
export function OfficialMark({ artist }: { artist?: Artist }) {
  const { t } = useTranslator('notifications')
  const avatar = artist?.avatar?.smallUri
  return (
    <Stack direction="row" sx={{ gap: 1, mb: 1 }}>
      {avatar && <Avatar src={avatar} alt="" sx={{ width: 20, height: 20 }} />}
      <Label sx={chipColors.secondary}>{t('official')}</Label>
    </Stack>
  )
}

export interface NotificationRowProps {
  notification: Notice
  artist?: Artist
  divider?: boolean
}

const twoLines = { ...styleMixins.lineCamp(2), overflowWrap: 'anywhere' } as const

export function NotificationRow({ notification, artist, divider }: NotificationRowProps) {
  const isOfficial = isOfficialNotification(notification)
  return (
    <MenuListItem
      {...noticeTarget(
        notification,
        isOfficial ? routes.OfficialInformationDetail : routes.NotificationDetail,
      )}
      divider={divider}
      title={
        <>
          {isOfficial && <OfficialMark artist={artist} />}
          <Typography variant="h6" component="div" sx={twoLines}>
            {notification.title}
          </Typography>
        </>
      }
      subTitle={
        <>
          <Typography variant="body2" color="textPrimary" sx={{ my: 1, ...twoLines }}>
            {notification.body}
          </Typography>
          <Typography variant="overline" component="div" sx={{ color: 'text.hint' }}>
            {formattedDateOf(notification)}
          </Typography>
        </>
      }
      primaryTypographyProps={{ component: 'div' }}
      secondaryTypographyProps={{ component: 'div' }}
      sx={{ display: 'block', px: { xs: 5, md: 5 }, py: { xs: 3, md: 3 }, color: 'text.primary' }}
    />
  )
}

export const NotificationRowSkeleton = () => (
  <Box sx={{ mx: 5 }}>
    <Box sx={{ py: 3 }}>
      <SkeletonText variant="medium" numberOfLine={2} lastWidth="75%" />
      <SkeletonText variant="small" width="25%" />
    </Box>
    <Divider />
  </Box>
)
