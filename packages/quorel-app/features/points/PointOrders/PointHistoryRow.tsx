import { Icons } from 'quorel-ui'
import { PrepaidPointTransactionType as Type } from '#/api/enumerations/store'
import type { PrepaidPointBoxFragment } from '#/api/fragments/store.generated'
import { HistoryRow } from '#/components/points/HistoryRow'
import { useTranslator } from '#/i18n/useTranslator'

const entryTypes = {
  [Type.GetCharge]: { title: 'pointCharge', Icon: Icons.Point },
  [Type.ConsumePurchase]: { title: 'itemPurchase', Icon: Icons.OwnedItems },
  [Type.ConsumeGacha]: { title: 'gachaDraw', Icon: Icons.Point },
  [Type.LoginBonus]: { title: 'loginBonus', Icon: Icons.Point },
  [Type.ConsumeTip]: { title: 'tip', Icon: Icons.Tip },
  [Type.MissionClear]: { title: 'missionClear', Icon: Icons.Point },
} as const

export function PointHistoryRow({ entry }: { entry: PrepaidPointBoxFragment }) {
  const { t } = useTranslator('walletHistory')
  const type = entryTypes[entry.type as Type] as (typeof entryTypes)[Type] | undefined
  return (
    <HistoryRow
      icon={type && <type.Icon sx={{ fontSize: 24 }} />}
      title={type && t(type.title)}
      date={entry.formattedCreatedAt}
      amount={entry.formattedTransactionPrepaidPoint}
      isGain={Number(entry.transactionPrepaidPoint) > 0}
    />
  )
}
