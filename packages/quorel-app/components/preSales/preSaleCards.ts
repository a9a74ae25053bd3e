import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { EventPreSaleBoxFragment } from '#/api/fragments/pre-sales.generated'
import { DateFormatter } from '#/i18n/formats'
import { generatePath, routes } from '#/shell/navigation/routes'

type PreSale = EventPreSaleBoxFragment

/** The page on which fans apply or buy. */
export const preSalePath = ({ id, type }: Pick<PreSale, 'id' | 'type'>) =>
  generatePath(type === PreSaleType.Lottery ? routes.LotteryDetail : routes.FirstComeFirstServedDetail, {
    preSaleId: id,
  })

/** One time, or the two ends of a period. */
export const formatPreSaleTimes = (...times: (number | null | undefined)[]) =>
  times.map((time) => DateFormatter.formatDate(time, 'YYYY/MM/DD(ddd) HH:mm') ?? '').join(' 〜 ')

/** When fans can take part, and the key of the text that names this period. */
export const preSalePeriod = ({ type, lottery, firstComeFirstServed: sale }: PreSale) =>
  type === PreSaleType.Lottery
    ? ({
        label: 'applicationPeriod',
        times: formatPreSaleTimes(lottery?.applicationStartedAt, lottery?.applicationEndedAt),
      } as const)
    : ({
        label: 'purchasablePeriod',
        times: formatPreSaleTimes(sale?.purchasableStartedAt, sale?.purchasableEndedAt),
      } as const)
