import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import { LinkifiedText } from '#/components/posts/LinkifiedText'
import { useTranslator } from '#/i18n/useTranslator'
import type { EventHeadingFragment } from './TavrineEventDetail.generated'

interface EventInfoSectionProps {
  event: EventHeadingFragment
  onClickMap: () => void
  onClickMapLink: () => void
}

const section = { gap: 4, p: 5, overflowWrap: 'anywhere' }
const link = { minHeight: 32, typography: 'body2', color: 'primary.main' }

const Fact = ({ title, children }: { title: string; children: ReactNode }) => (
  <Stack spacing={1}>
    <Typography variant="h5" component="h2">
      {title}
    </Typography>
    <Typography variant="body2" component="div" sx={{ whiteSpace: 'pre-wrap' }}>
      {children}
    </Typography>
  </Stack>
)

export function EventInfoSection({ event, onClickMap, onClickMapLink }: EventInfoSectionProps) {
  const { t } = useTranslator('eventDetail')
  const { title, description, dateRange, formattedEventTime, location } = event
  return (
    <Stack component="section" sx={section}>
      <Typography variant="h2" component="h1">
        {title}
      </Typography>
      {description && (
        <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
          <LinkifiedText>{description}</LinkifiedText>
        </Typography>
      )}
      {/* The English heading has a place for the date, which stands below it here. */}
      {dateRange && <Fact title={t('startedAt', { date: '' })}>{dateRange}</Fact>}
      {formattedEventTime && <Fact title={t('eventTime')}>{formattedEventTime}</Fact>}
      {location && (
        <Fact title={t('address')}>
          <Stack direction="row">
            <ButtonBase aria-haspopup="dialog" onClick={onClickMap} sx={{ ...link, gap: 1, minWidth: 0 }}>
              <Icons.Pin color="primary" fontSize="small" />
              <Typography variant="body2" component="span" color="primary" noWrap>
                {location.approximateAddress}
              </Typography>
            </ButtonBase>
            {location.mapUri && (
              <ButtonBase onClick={onClickMapLink} sx={{ ...link, flexShrink: 0 }}>
                （{t('venueMap')}）
              </ButtonBase>
            )}
          </Stack>
        </Fact>
      )}
    </Stack>
  )
}

export const EventInfoSkeleton = () => (
  <Stack sx={section}>
    <SkeletonText variant="h2" width="70%" />
    {[0, 1, 2, 3].map((block) => (
      <div key={block}>
        <SkeletonText variant="body2" numberOfLine={2} width={block ? '20%' : '100%'} lastWidth="60%" />
      </div>
    ))}
  </Stack>
)
