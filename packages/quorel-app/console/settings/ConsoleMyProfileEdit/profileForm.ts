import type Joi from 'joi'
import type { ConsoleMyProfileConnectionFragment } from '#/api/fragments/artists.generated'
import { translateLabel, translateMessage } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { isHttpUrl, safeEncodeUri } from '#/shell/navigation/links'
import { type SnsType, snsTypes } from './snsNetworks'

export type TextLink = { content: string; uri: string }

export interface ProfileValues {
  avatarPath: string | null
  displayName: string
  accountId: string
  introduction: string
  sns: { type: SnsType; url: string }[]
  textLink: TextLink[]
}

export const profileLimits = { displayName: 50, accountId: 20, introduction: 1000, textLinks: 5 }

export const consoleMyProfileSchema: SchemaBuilder = (joi) => ({
  avatarPath: joi.string().allow('', null),
  displayName: joi.string().max(profileLimits.displayName),
  accountId: joi
    .string()
    .pattern(/^[a-zA-Z0-9_]*$/)
    .max(profileLimits.accountId),
  introduction: joi.paragraphs().max(profileLimits.introduction).allow(''),
  // Their rows are checked as they are added.
  sns: joi.array(),
  textLink: joi.array(),
})

/** Fans tap these: any other scheme could run a script. */
const webAddress = (joi: Joi.Root) =>
  joi
    .string()
    .trim()
    // People copy addresses with Japanese letters in them.
    .custom((text) => safeEncodeUri(text))
    .uri()
    .custom((text, { error }) => (isHttpUrl(text) ? text : error('string.uri')))
    .messages({ 'string.uri': translateMessage('consoleMyProfileEdit.link.string.uri') })

export const snsLinkSchema: SchemaBuilder = (joi) => ({
  url: webAddress(joi).label(translateLabel('consoleMyProfileEdit.link')),
})

export const textLinkSchema: SchemaBuilder = (joi) => ({
  content: joi.string().max(20),
  uri: webAddress(joi),
})

export const toProfileValues = (artist: ConsoleMyProfileConnectionFragment): ProfileValues => ({
  avatarPath: null,
  displayName: artist.displayName ?? '',
  accountId: artist.accountId ?? '',
  introduction: artist.introduction ?? '',
  sns: snsTypes.map((type) => ({ type, url: artist.sns?.[type] ?? '' })).filter(({ url }) => url),
  textLink: (artist.textLink ?? []).map((link) => ({ content: link?.content ?? '', uri: link?.uri ?? '' })),
})
