import type Joi from 'joi'
import type { ItemType } from '#/api/enumerations/items'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { i18n } from '#/i18n/translations'
import { translateLabel, translateMessage } from '#/i18n/validation/fieldTexts'
import type { FormRules } from '#/i18n/validation/formRules'
import { amountOf } from '#/i18n/validation/plainNumber'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { ItemFormValues } from './itemFormValues'

type Rules = ReturnType<SchemaBuilder>

interface Options {
  type: ItemType
  /** A sold through ticket's days can't be edited, so nothing is asked of them. */
  daysLocked?: boolean
}

const most = 100_000

type Label = TextKeys['label'] extends infer Key
  ? Key extends `consoleItemCreate.${infer Name}`
    ? Name
    : never
  : never

const label = (name: Label) => translateLabel(`consoleItemCreate.${name}`)
const text = (joi: FormRules, name: Label, length: number) => joi.string().max(length).label(label(name))
const longText = (joi: FormRules, name: Label) => joi.paragraphs().max(1000).label(label(name))
const whole = (joi: FormRules, name: Label) => joi.number().integer().max(most).label(label(name))
const orNothing = (joi: FormRules, rule: Joi.DateSchema, name: Label) =>
  rule.raw().empty(joi.valid('', null)).label(label(name))
const moment = (joi: FormRules, name: Label) => orNothing(joi, joi.date(), name)

/** Fails once it is emptied; it is absent while a stored file stays. */
const file = (joi: FormRules, name: Label) => joi.string().optional().label(label(name))

/** A rule that holds while a switch of the form is on. */
const whileOn = (joi: FormRules, flag: string, rule: Joi.Schema) =>
  // biome-ignore lint/suspicious/noThenProperty: the library's name for it
  joi.when(`/${flag}`, { is: true, then: rule, otherwise: joi.any().optional() })

/** A group of which only some fields have rules. */
const group = (joi: FormRules, rules: Rules) => joi.object(rules).unknown()

const stockMessage = (fault: 'none' | 'over' | 'shortage') => ({
  custom: translateMessage(`consoleItemCreate.stock.custom.${fault}`),
})

const checkStock: Joi.CustomValidator<number | ''> = (stock, { state, message }) => {
  if (stock === '') return stock
  // Stored, it would mean no limit at all.
  if (!stock) return message(stockMessage('none'))
  const { issuedNumber, skuSettings }: ItemFormValues = state.ancestors.at(-1)
  const total = skuSettings.units.reduce((sum, unit) => sum + amountOf(unit.stock), 0)
  const excess = total - amountOf(issuedNumber)
  if (!excess) return stock
  return message(stockMessage(excess > 0 ? 'over' : 'shortage'))
}

const skuUnit = (joi: FormRules) =>
  group(joi, {
    unitName: text(joi, 'unitName', 100),
    stock: whole(joi, 'issuedNumber').min(0).allow('').custom(checkStock),
  })

function ticketRules(joi: FormRules, { daysLocked }: Options): Rules {
  const at = <Name extends string>(name: Name) => `metadata.ticket.${name}` as const
  const dayName = label(at('throughTicket.name'))
  const days = joi
    .array()
    .items(group(joi, { name: joi.string().label(dayName) }))
    .min(1)
    .label(dayName)
  const startNumber = joi
    .digits()
    .max(8)
    .label(label(at('startAssignedNumber')))
    .custom((typed, { error }) => (/^\d+$/.test(typed) ? typed : error('number.integer')))
  return {
    description: longText(joi, at('description')),
    note: joi.paragraphs().allow('', null),
    ...(!daysLocked && { throughTicket: whileOn(joi, at('isThroughTicket'), days) }),
    assignedNumberPrefix: whileOn(
      joi,
      'hasAssignedNumber',
      text(joi, at('assignedNumberPrefix'), 5).empty(null),
    ),
    startAssignedNumber: whileOn(joi, 'hasAssignedNumber', startNumber.empty(null)),
    distributionEndedAt: whileOn(joi, at('distributionEnabled'), moment(joi, at('distributionEndedAt'))),
    resalePeriod: whileOn(
      joi,
      'resaleEnabled',
      group(joi, {
        startedAt: moment(joi, at('resalePeriod.startedAt')),
        endedAt: moment(joi, at('resalePeriod.endedAt')),
      }),
    ),
  }
}

const typeRules: { [Type in ItemType]?: (joi: FormRules, options: Options) => Rules } = {
  audio: (joi) => ({ resourceId: file(joi, 'resourceId.audio') }),
  video: (joi) => ({ resourceId: file(joi, 'resourceId.video') }),
  magazine: (joi) => ({
    resourceId: file(joi, 'resourceId.magazine'),
    metadata: group(joi, {
      magazine: group(joi, {
        pageDirection: joi.string().empty(null).label(label('metadata.magazine.pageDirection')),
      }),
    }),
  }),
  wallpaper: (joi) => ({
    wallpaperResources: group(joi, {
      wallpaperResourceId: file(joi, 'wallpaperResources.wallpaperResourceId'),
    }).optional(),
  }),
  avatar: (joi) => ({
    avatarResources: group(joi, {
      avatarResourceId: file(joi, 'avatarResources.avatarResourceId'),
    }).optional(),
  }),
  merch: (joi) => ({
    metadata: group(joi, {
      merch: group(joi, {
        receptionPeriod: group(joi, {
          endedAt: orNothing(joi, joi.day(), 'metadata.merch.receptionPeriod.endedAt'),
        }),
      }),
    }),
  }),
  ticket: (joi, options) => ({
    description: joi.any().optional(),
    metadata: group(joi, { ticket: group(joi, ticketRules(joi, options)) }),
  }),
}

function itemRules(joi: FormRules, options: Options) {
  // Switches, choices and optional files can hold nothing wrong.
  const free = joi.any().optional()
  return {
    type: free,
    resourceId: free,
    wallpaperResources: free,
    avatarResources: free,
    thumbnailType: free,
    thumbnail: file(joi, 'thumbnail'),
    thumbnailBack: free,
    images: free,
    isDownloadable: free,
    title: text(joi, 'title', 100),
    description: longText(joi, 'description'),
    hasPrice: free,
    price: whileOn(joi, 'hasPrice', whole(joi, 'price').min(100)),
    paymentType: free,
    hasIssuedNumber: free,
    issuedNumber: whileOn(joi, 'hasIssuedNumber', whole(joi, 'issuedNumber').min(1)),
    hasPurchaseLimitByUser: free,
    purchaseLimitByUser: whileOn(joi, 'hasPurchaseLimitByUser', whole(joi, 'purchaseLimitByUser').min(1)),
    hasPurchaseLimitPerOrder: free,
    purchaseLimitPerOrder: whileOn(
      joi,
      'hasPurchaseLimitPerOrder',
      whole(joi, 'purchaseLimitPerOrder').min(1),
    ),
    hasSku: free,
    skuSettings: whileOn(joi, 'hasSku', group(joi, { units: joi.array().items(skuUnit(joi)) })),
    isPremium: free,
    hideSalesNumber: free,
    personalInformationRequirements: free,
    hasAssignedNumber: free,
    resaleEnabled: free,
    metadata: free,
    ...typeRules[options.type]?.(joi, options),
  } satisfies Record<keyof ItemFormValues, Joi.Schema>
}

// The rules are asked for at every key, and making them takes longer than checking.
const made = new Map<string, Rules>()

export const itemSchema =
  (options: Options): SchemaBuilder =>
  (joi) => {
    const key = JSON.stringify([options, i18n.language])
    const rules = made.get(key) ?? itemRules(joi, options)
    made.set(key, rules)
    return rules
  }
