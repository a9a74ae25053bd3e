import { type ArtistThreadCategory, ThreadStatus } from '#/api/enumerations/community'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import type { SchemaBuilder } from '#/i18n/validation/validate'

export type ThreadValues = {
  name: string
  description: string
  category: ArtistThreadCategory | ''
  isPremium: boolean
  /** `tmpPath` is set for a picture uploaded on this screen. */
  thumbnail: { tmpPath: string; fileUrl: string }
}

export const threadSchema: SchemaBuilder = (joi) => ({
  name: joi.string(),
  description: joi.paragraphs(),
  category: joi.string().allow(''),
  isPremium: joi.boolean(),
  thumbnail: joi.object({ tmpPath: joi.string().allow(''), fileUrl: joi.string().allow('') }),
})

export const toThreadValues = (thread?: ThreadBoxFragment | null): ThreadValues => ({
  name: thread?.name ?? '',
  description: thread?.description ?? '',
  category: thread?.category ?? '',
  isPremium: !!thread?.isPremium,
  thumbnail: { tmpPath: '', fileUrl: thread?.thumbnail?.mediumUri ?? '' },
})

/** What both a new and a changed thread send. */
export const toThreadInputs = ({ name, description, category, thumbnail: { tmpPath } }: ThreadValues) => ({
  name,
  description,
  status: ThreadStatus.Published,
  ...(category && { category }),
  ...(tmpPath && { thumbnail: { tmpPath } }),
})
