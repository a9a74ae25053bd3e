import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import { HelpLink } from '#/components/links/HelpLink'
import type { ViewProps } from '#/components/page'
import { TicketNumberLabel } from '#/components/tickets/TicketNumberLabel'
import { getTicketDisplayNumber } from '#/components/tickets/ticketRules'
import { RichText } from '#/i18n/RichText'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import {
  Cautions,
  ErrorNoticeBox,
  labelStyle,
  TicketNumberCard,
  TicketShareFrame,
  WideButton,
} from '../TicketShareFrame'
import type { useTicketShareSelect } from './useTicketShareSelect'

export function TicketShareSelectTemplate({
  state,
  onGenerateTicketDistribution,
  onRegenerateTicketDistribution,
}: ViewProps<typeof useTicketShareSelect>) {
  const { t } = useTranslator('ticketShareSelect')
  return (
    <TicketShareFrame title={t('title')} artistId={state.artistId} of={state.serial}>
      {(serial) => {
        const number = (
          <TicketNumberCard
            label={
              <TicketNumberLabel
                assignedNumberType={state.assignedNumberType}
                serial={serial}
                typographyProps={labelStyle}
              />
            }
          >
            {getTicketDisplayNumber(serial, state.throughTicketIndex)}
          </TicketNumberCard>
        )
        return serial.ticketDistributionLink?.isExpired ? (
          <>
            <ExpiredNotice onReissue={onRegenerateTicketDistribution} />
            {number}
            <WideButton variant="outlined" onClick={onRegenerateTicketDistribution}>
              {t('reissueDistribution')}
            </WideButton>
          </>
        ) : (
          <>
            <Typography variant="body2">{t('description')}</Typography>
            {number}
            <Cautions>{t('note')}</Cautions>
            <WideButton loading={state.generating} onClick={onGenerateTicketDistribution}>
              {t('issueDistribution')}
            </WideButton>
          </>
        )
      }}
    </TicketShareFrame>
  )
}

function ExpiredNotice({ onReissue }: { onReissue: () => void }) {
  const { t } = useTranslator('ticketShareSelect')
  const linkTag = (
    <TextLink
      component="button"
      underline="always"
      onClick={onReissue}
      sx={{ font: 'inherit', verticalAlign: 'baseline' }}
    />
  )
  return (
    <ErrorNoticeBox title={t('expiredTitle')}>
      <RichText text={t('expiredNote')} components={{ linkTag }} />
      <HelpLink href={helpPageUrl('ticketDistribution')} sx={{ display: 'table', mt: 2 }}>
        {t('getHelp')}
      </HelpLink>
    </ErrorNoticeBox>
  )
}
