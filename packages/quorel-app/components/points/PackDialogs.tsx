import { Button, DialogButton, InformationModal } from 'quorel-ui'
import { CardRegistrationPrompt } from '#/components/payment/CardRegistrationPrompt'
import { useTranslator } from '#/i18n/useTranslator'
import type { PointPack } from './pointPack'
import type { PackFlow } from './usePackFlow'

interface Props {
  flow: PackFlow
  /** Has `confirmCharge`, `confirmChargeDescription` and `toBuy`. */
  namespace: 'prepaidPointCharge' | 'liveDetail'
  cancelText: string
  completion: (pack: PointPack) => { title: string; content: string }
}

export function PackDialogs({ flow, namespace, cancelText, completion }: Props) {
  const { t } = useTranslator(namespace)
  if (!flow.step) return null
  const { at, pack } = flow.step

  if (at === 'cardPrompt') return <CardRegistrationPrompt open onClose={flow.close} />
  if (at === 'completion')
    return (
      <InformationModal
        key={at}
        open
        onClose={flow.close}
        {...completion(pack)}
        buttons={<DialogButton onClick={flow.close}>{t('ok')}</DialogButton>}
      />
    )
  return (
    <InformationModal
      key={at}
      open
      onClose={() => flow.dismiss(pack)}
      title={t('confirmCharge')}
      content={t('confirmChargeDescription', { point: pack.points, price: pack.price })}
      buttons={
        <>
          <DialogButton loading={flow.chargeLoading} onClick={() => flow.buy(pack)}>
            {t('toBuy')}
          </DialogButton>
          <Button variant="text" disabled={flow.chargeLoading} onClick={flow.close}>
            {cancelText}
          </Button>
        </>
      }
    />
  )
}
