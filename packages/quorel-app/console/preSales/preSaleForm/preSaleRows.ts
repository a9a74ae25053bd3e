import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { PreSaleValues } from './preSaleValues'

export interface PreSaleRow {
  name: keyof PreSaleValues
  control: 'line' | 'text' | 'count' | 'maxChoice' | 'moment' | 'payment' | 'switch'
  /** Keys of texts: over the row, and under its title. */
  heading?: string
  description?: string
  /** Can't be changed once the pre-sale exists. */
  locked?: boolean
}

const opening: PreSaleRow[] = [
  { name: 'title', control: 'line' },
  { name: 'description', control: 'text' },
  { name: 'note', control: 'text' },
  { name: 'purchasableCount', control: 'count', locked: true },
]

const application: PreSaleRow[] = [
  { name: 'maxChoice', control: 'maxChoice', description: 'maxChoiceDescription' },
  {
    name: 'applicationStartedAt',
    control: 'moment',
    heading: 'applicationPeriod',
    description: 'applicationStartedAtDesc',
  },
  { name: 'applicationEndedAt', control: 'moment' },
  { name: 'resultNoticedAt', control: 'moment', description: 'resultNoticedAtDesc' },
]

const purchase = (heading: string): PreSaleRow[] => [
  { name: 'paymentMethods', control: 'payment', locked: true },
  { name: 'purchasableStartedAt', control: 'moment', heading, description: 'purchasableStartedAtDesc' },
  { name: 'purchasableEndedAt', control: 'moment' },
]

const publication: PreSaleRow[] = [
  { name: 'isPublished', control: 'switch' },
  { name: 'startedAt', control: 'moment' },
  { name: 'endedAt', control: 'moment' },
]

export const preSaleRows: Record<PreSaleType, PreSaleRow[]> = {
  [PreSaleType.Lottery]: [...opening, ...application, ...purchase('purchasablePeriod'), ...publication],
  [PreSaleType.FirstComeFirstServed]: [
    ...opening,
    ...purchase('purchasablePeriodFirstComeFirstServed'),
    ...publication,
  ],
}
