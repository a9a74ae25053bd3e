import type { UserItemBoxFragment } from '#/api/fragments/owned-items.generated'
import { isTradeBlocked } from '#/components/items/itemRecords'
import type { ItemDetailSelectQuery } from './SerialNumberSelect.generated'

export const Step = { TheirSerial: 0, OwnItem: 1, OwnItemDetail: 2, OwnSerial: 3, Confirm: 4 } as const

/** The other user's, or the own one. */
export type Holding = UserItemBoxFragment | NonNullable<ItemDetailSelectQuery['portfolio']>
export type Serial = NonNullable<Holding['serials']>[number]

export interface Wizard {
  step: number
  wanted?: Serial
  /** The own item that is chosen. */
  itemId?: string
  offered?: Serial
  /** The own serial was the only one, and was taken without a step. */
  isSerialSkipped?: boolean
}

export type Choice = { serial?: Serial; itemId?: string }

export const start: Wizard = { step: Step.TheirSerial }

export const selectableSerials = (holding?: Holding | null) =>
  (holding?.serials ?? []).flatMap((serial) =>
    serial && !serial.isProtected && !(holding?.type === 'ticket' && serial.isUsed) ? [serial] : [],
  )

/** The step after a choice. `own` is the own holding at hand, which may still be that of an earlier item. */
export function next(wizard: Wizard, { serial, itemId }: Choice, own?: Holding | null): Wizard {
  switch (wizard.step) {
    case Step.TheirSerial:
      return serial ? { ...wizard, step: Step.OwnItem, wanted: serial } : wizard
    case Step.OwnItem:
      return itemId ? { ...wizard, step: Step.OwnItemDetail, itemId } : wizard
    case Step.OwnItemDetail: {
      if (!own || own.item?.id !== wizard.itemId || isTradeBlocked(own)) return wizard
      const only = own.serials?.length === 1 ? selectableSerials(own)[0] : undefined
      return { ...wizard, step: only ? Step.Confirm : Step.OwnSerial, offered: only, isSerialSkipped: !!only }
    }
    case Step.OwnSerial:
      return serial ? { ...wizard, step: Step.Confirm, offered: serial } : wizard
    default:
      return wizard
  }
}

/** The step before, with every choice kept; nothing where the way back leaves the page. */
export function back(wizard: Wizard, theirs?: Holding | null): Wizard | undefined {
  const { step, isSerialSkipped } = wizard
  if (step === Step.TheirSerial || (step === Step.OwnItem && theirs?.serials?.length === 1)) return undefined
  return { ...wizard, step: step === Step.Confirm && isSerialSkipped ? Step.OwnItemDetail : step - 1 }
}
