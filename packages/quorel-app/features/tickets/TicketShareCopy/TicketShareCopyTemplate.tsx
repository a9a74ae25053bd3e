import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { LinkedUser } from '#/components/items/UserLink'
import type { ViewProps } from '#/components/page'
import { TicketHolder } from '#/components/tickets/TicketHolder'
import { getTicketDisplayNumber } from '#/components/tickets/ticketRules'
import { useTranslator } from '#/i18n/useTranslator'
import { Cautions, Label, TicketNumberCard, TicketShareFrame, WideButton } from '../TicketShareFrame'
import type { useTicketShareCopy } from './useTicketShareCopy'

type Props = ViewProps<typeof useTicketShareCopy>
type BodyProps = Props & { number: string }

export function TicketShareCopyTemplate(props: Props) {
  const { t } = useTranslator('ticketShareCopy')
  const { artistId, serial, throughTicketIndex } = props.state
  const body = { ...props, number: getTicketDisplayNumber(serial.data, throughTicketIndex) }
  return (
    <TicketShareFrame title={t('title')} artistId={artistId} of={serial}>
      {({ ticketDistributionLink: link }) => {
        if (!link) return <TicketShareCopyCanceled {...body} />
        return link.user ? (
          <TicketShareCopyReceived {...body} receiver={link.user} />
        ) : (
          <TicketShareCopyDistributing {...body} />
        )
      }}
    </TicketShareFrame>
  )
}

function TicketShareCopyDistributing({ state, number, ...actions }: BodyProps) {
  const { t } = useTranslator('ticketShareCopy')
  const description = state.isFirstGenerate ? 'descriptionFirstGenerate' : 'description'
  return (
    <>
      <TicketNumberCard label={<Label>{t('distribute')}</Label>}>{number}</TicketNumberCard>
      <Typography variant="body2">{t(state.regenerated ? 'descriptionRegenerated' : description)}</Typography>
      <Typography
        variant="body2"
        sx={{
          p: 4,
          border: 1,
          borderColor: 'grey.200',
          borderRadius: 3,
          overflowWrap: 'anywhere',
          userSelect: 'text',
        }}
      >
        {state.textToSend}
      </Typography>
      <Cautions>{t('notes')}</Cautions>
      <Stack spacing={3}>
        <WideButton onClick={actions.onCopy}>{t('makeCopy')}</WideButton>
        {!state.isFirstGenerate && (
          <>
            <WideButton variant="outlined" onClick={actions.onRegenerateTicketDistribution}>
              {t('reissue')}
            </WideButton>
            <WideButton variant="text" onClick={actions.onCancelTicketDistribution}>
              {t('cancelDistribution')}
            </WideButton>
          </>
        )}
      </Stack>
    </>
  )
}

function TicketShareCopyReceived({
  number,
  receiver,
  onCancelTicketDistribution,
}: BodyProps & { receiver: LinkedUser }) {
  const { t } = useTranslator('ticketShareCopy')
  const label = (
    <TicketHolder user={receiver} variant="subtitle2">
      {t('distributedToUser', { name: receiver.displayName ?? '' })}
    </TicketHolder>
  )
  return (
    <>
      <TicketNumberCard label={label}>{number}</TicketNumberCard>
      <WideButton variant="text" onClick={onCancelTicketDistribution}>
        {t('cancelDistribution')}
      </WideButton>
    </>
  )
}

function TicketShareCopyCanceled({ number, onRedo }: BodyProps) {
  const { t } = useTranslator('ticketShareCopy')
  return (
    <>
      <TicketNumberCard label={<Label>{t('cancelDistribute')}</Label>}>{number}</TicketNumberCard>
      <WideButton variant="text" onClick={onRedo}>
        {t('redoDistribute')}
      </WideButton>
    </>
  )
}
