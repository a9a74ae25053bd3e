import ButtonBase from '@mui/material/ButtonBase'
import Divider from '@mui/material/Divider'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { OrganizationNotificationBoxFragment } from '#/api/fragments/organization.generated'
import { SectionBox } from '#/components/layout/boxes'
import { styleMixins } from '#/components/layout/styleMixins'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { routes } from '#/shell/navigation/routes'
import { noticeTarget } from './noticeTarget'

interface OfficialNoticesProps {
  notices: readonly Pick<OrganizationNotificationBoxFragment, 'id' | 'title' | 'link'>[]
  title: ReactNode
  listHref: string
  /** Text of the link to the full list. */
  trans: ReactNode
}

export const OfficialNotices = ({ notices, title, listHref, trans }: OfficialNoticesProps) => (
  <SectionBox sx={{ px: 5 }}>
    <SectionTitle listHref={listHref} trans={trans} mb={2}>
      {title}
    </SectionTitle>
    <Stack divider={<Divider />}>
      {notices.map((notice) => (
        <ButtonBase
          key={notice.id}
          {...noticeTarget(notice, routes.OfficialInformationDetail)}
          sx={{ display: 'flex', justifyContent: 'space-between', gap: 3, py: 3, textAlign: 'start' }}
        >
          <Typography variant="body2" component="span" sx={styleMixins.lineCamp(2)}>
            {notice.title}
          </Typography>
          <Icons.Transition fontSize="small" sx={{ flexShrink: 0 }} />
        </ButtonBase>
      ))}
    </Stack>
  </SectionBox>
)

/** As high as three notices, so that nothing moves when they come. */
export const OfficialNoticesSkeleton = () => (
  <SectionBox sx={{ px: 5 }}>
    <Skeleton width="40%" sx={{ height: 28, mb: 2, transform: 'none' }} />
    <Stack divider={<Divider />}>
      {[75, 60, 70].map((width) => (
        <Skeleton key={width} width={`${width}%`} sx={{ height: 20, my: 3, transform: 'none' }} />
      ))}
    </Stack>
  </SectionBox>
)
