import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Divider, SkeletonText } from 'quorel-ui'
import {
  formattedDateOf,
  isOfficialNotification,
  type Notice,
  NotificationRowSkeleton,
  OfficialMark,
} from '#/components/notices/NotificationRow'
import { LinkifiedText } from '#/components/posts/LinkifiedText'
import { PageState } from '#/components/states/PageState'
import type { Loaded } from '#/shell/data/useLoaded'

const block = { px: 5, pt: 4, overflowWrap: 'anywhere' } as const

/** One notification or official notice, whole. */
export const NoticeDetail = ({ of }: { of: Loaded<Notice> }) => (
  <PageState of={of} placeholder={<NoticeSkeleton />}>
    {(notice) => (
      <article>
        <NotificationHeader notice={notice} />
        <NotificationBody body={notice.body} />
      </article>
    )}
  </PageState>
)

const NotificationHeader = ({ notice }: { notice: Notice }) => (
  <Box sx={block}>
    {isOfficialNotification(notice) && <OfficialMark artist={notice.artist} />}
    <Typography variant="h3" component="h2">
      {notice.title}
    </Typography>
    <Typography variant="caption" component="p" sx={{ mt: 2, mb: 4, color: 'text.hint' }}>
      {formattedDateOf(notice)}
    </Typography>
    <Divider />
  </Box>
)

const NotificationBody = ({ body }: Pick<Notice, 'body'>) => (
  <Typography variant="body1" sx={{ ...block, pb: 8, whiteSpace: 'pre-wrap', userSelect: 'text' }}>
    <LinkifiedText>{body}</LinkifiedText>
  </Typography>
)

const NoticeSkeleton = () => (
  <>
    <NotificationRowSkeleton />
    <Box sx={block}>
      <SkeletonText variant="small" numberOfLine={5} lastWidth="75%" />
    </Box>
  </>
)
