import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { PurchaseLegalNotice } from '#/components/payment/PurchaseLegalNotice'
import { PackDialogs } from '#/components/points/PackDialogs'
import { PointPackList } from '#/components/points/PointPackList'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { usePrepaidPointCharge } from './usePrepaidPointCharge'

export function PrepaidPointChargeTemplate({ state, onChoosePack }: ViewProps<typeof usePrepaidPointCharge>) {
  const { t } = useTranslator('prepaidPointCharge')
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage: routes.Wallet }}>
      <PageMeta />
      <PointPackList
        {...state.offer}
        emptyMessage={t('emptyPurchasablePrepaidPoints')}
        onChoose={onChoosePack}
      />
      <PurchaseLegalNotice namespace="prepaidPointCharge" />
      <PackDialogs
        flow={state.flow}
        namespace="prepaidPointCharge"
        cancelText={t('cancel')}
        completion={({ points }) => ({
          title: t('completeCharge'),
          content: t('completeChargeDescription', { point: points }),
        })}
      />
    </BaseLayout>
  )
}
