import type { PreSaleLotteryResultNoticeStatus as NoticeStatus } from '#/api/enumerations/pre-sales'
import type { PreSaleItemFilterFragment } from '#/api/fragments/items.generated'
import type { PreSaleLotteryApplicantFilterInputs as Filters } from '#/schema/types.generated'

type NoticeState = 'stepOne' | 'stepTwo' | 'planned' | 'sent' | 'error'

/** What the banner says. `isDue` is undefined without an announcement time. */
export function noticeState(status: NoticeStatus | null | undefined, isDue?: boolean): NoticeState {
  if (status === 'error') return 'error'
  // Nothing is sent before the artist has registered the time, whatever was planned for it.
  if (status === 'ready') return 'stepTwo'
  if (!status || status === 'none' || isDue === undefined) return 'stepOne'
  return isDue ? 'sent' : 'planned'
}

export const startOfMinute = (time: number) => time - (time % 60_000)

/** One entry for each thing that can be wished for; `value` is its token in the filter. */
export const ticketEntries = (items: readonly PreSaleItemFilterFragment[]) =>
  items.flatMap(({ id, title, skuSettings }) => {
    const whole = { value: id, title: title ?? '', label: title ?? '' }
    const units = skuSettings?.units?.map((unit) => ({
      ...whole,
      value: `${id}:${unit.id}`,
      label: `${whole.title}/${unit.unitName}`,
    }))
    return units?.length ? units : [whole]
  })

export function ticketSummary(entries: ReturnType<typeof ticketEntries>, chosen: readonly string[]) {
  const first = entries.find(({ value }) => chosen.includes(value))
  return first && { title: first.title, more: chosen.length > 1 ? `+${chosen.length - 1}` : '' }
}

/** A cleared field is left out. */
export function mergeFilters(filters: Filters, change: Filters): Filters {
  const { choices, choiceNumber } = { ...filters, ...change }
  return { ...(!!choices?.length && { choices }), ...(!!choiceNumber && { choiceNumber }) }
}
