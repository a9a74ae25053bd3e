import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { DialogButton, InformationModal, type InformationModalProps } from 'quorel-ui'
import { GachaRollType } from '#/api/enumerations/gacha'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { wantsLessMotion } from '#/shell/device/lessMotion'
import { routes } from '#/shell/navigation/routes'
import { PointCountBadge } from '../countBadges'
import { EarlierDoubt } from '../EarlierDoubt'
import { priceOf, type RollQuestion, standbyOf } from './drawRules'
import type { Draw } from './useRoll'

interface Props extends Draw {
  kind: RollQuestion
  balance: number
  gachaRolling: boolean
  onDraw: (rollType: GachaRollType) => void
  onClose: () => void
}

/** The question in front of a roll. It names what the roll takes. */
export function RollQuestionModal(props: Props) {
  const Question = questions[props.kind]
  const standby = wantsLessMotion() ? null : standbyOf(props.gacha, props.count)
  return (
    <>
      <Question {...props} />
      {/* Fetched by then, the film starts with the answer. */}
      {standby && <video hidden muted preload="auto" src={standby} />}
    </>
  )
}

function GachaRollConfirmModal(props: Props) {
  const { t } = useTranslator('gachaDetail')
  return (
    <DrawModal
      {...props}
      rollType={GachaRollType.GachaTicket}
      title={t('confirmRollGachaTitle')}
      content={t('confirmRollGachaDesc', { number: props.count })}
    />
  )
}

function GachaRollByPointConfirmModal(props: Props) {
  const { t } = useTranslator('gachaDetail')
  const price = formatAmount(priceOf(props.gacha, props.count))
  return (
    <DrawModal
      {...props}
      rollType={GachaRollType.PrepaidPoint}
      title={t('confirmRollGachaByPointTitle')}
      content={t('confirmRollGachaByPointDesc', { price, number: props.count })}
    />
  )
}

function GachaTicketShortageModal(props: Props) {
  const { t } = useTranslator('gachaDetail')
  return (
    <DrawModal
      {...props}
      rollType={GachaRollType.PrepaidPoint}
      title={t('insufficientGachaTicketTitle')}
      content={
        <Stack spacing={3} sx={{ alignItems: 'center', mb: 6 }}>
          <Typography variant="body2">{t('insufficientGachaTicketContent')}</Typography>
          <PointCountBadge size="large" point={priceOf(props.gacha, props.count)} />
          <Typography variant="caption" color="textSecondary">
            {t('prepaidPointBalance', { prepaidPointBalance: formatAmount(props.balance) })}
          </Typography>
        </Stack>
      }
    />
  )
}

const questions = {
  confirmByTicket: GachaRollConfirmModal,
  confirmByPoint: GachaRollByPointConfirmModal,
  ticketShortage: GachaTicketShortageModal,
}

type DrawModalProps = Props & Pick<InformationModalProps, 'title' | 'content'> & { rollType: GachaRollType }

function DrawModal({ title, content, rollType, gachaRolling, onDraw, onClose }: DrawModalProps) {
  const { t } = useTranslator('gachaDetail')
  return (
    <InformationModal
      open
      onClose={() => gachaRolling || onClose()}
      title={title}
      content={content}
      cancelText={t('close')}
      buttons={
        <>
          <EarlierDoubt
            operations={['RollGacha']}
            history={rollType === GachaRollType.PrepaidPoint ? routes.PointOrders : routes.TicketOrders}
          />
          <DialogButton loading={gachaRolling} onClick={() => onDraw(rollType)}>
            {t('draw')}
          </DialogButton>
        </>
      }
    />
  )
}
