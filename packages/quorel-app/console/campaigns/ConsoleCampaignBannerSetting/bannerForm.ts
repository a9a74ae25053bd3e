import type { ArtistBannerDetailFragment } from '#/api/fragments/artists.generated'
import { withScheme } from '#/console/shared/withScheme'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { ArtistUpdateArtistBannersInput } from '#/schema/types.generated'
import { isHttpUrl } from '#/shell/navigation/links'

export interface BannerSlot {
  /** The path of an upload, or the address of the stored picture; empty in an empty slot. */
  tmpPath: string
  /** `externalUrl` holds whatever was typed, a path too. */
  link: { externalUrl: string; innerPath: string }
}

/** The service counts without the empty ones, and from the end: what it says of `banners.0` belongs to no slot by name. */
export type BannerValues = { slots: BannerSlot[] }

export const slotIndexes = [0, 1, 2]

export const campaignBannerDefaults: BannerValues = {
  slots: slotIndexes.map(() => ({ tmpPath: '', link: { externalUrl: '', innerPath: '' } })),
}

export const toBannerValues = (stored?: readonly ArtistBannerDetailFragment[] | null): BannerValues => ({
  slots: campaignBannerDefaults.slots.map((empty, index) => {
    if (!stored?.[index]) return empty
    const { thumbnail, link } = stored[index]
    return {
      tmpPath: thumbnail?.uri ?? '',
      link: { externalUrl: link?.externalUrl || link?.innerPath || '', innerPath: '' },
    }
  }),
})

/** The service shows the last one first. */
export const toBannersInput = ({ slots }: BannerValues): ArtistUpdateArtistBannersInput => ({
  banners: slots
    .filter(({ tmpPath }) => tmpPath)
    .map(({ tmpPath, link: { externalUrl: text } }) => ({
      tmpPath,
      link: isHttpUrl(text) ? { externalUrl: text, innerPath: null } : { externalUrl: null, innerPath: text },
    }))
    .reverse(),
})

export const campaignBannerSettingSchema: SchemaBuilder = (joi) => {
  const anyText = joi.string().allow('').optional()
  const linkText = joi
    .string()
    .custom(withScheme)
    .label(translateLabel('consoleCampaignBannerSetting.link.externalUrl'))
  const externalUrl = linkText.when('...tmpPath', { is: joi.string().min(1), otherwise: anyText })
  return {
    slots: joi
      .array()
      .items(joi.object({ tmpPath: anyText, link: joi.object({ externalUrl, innerPath: anyText }) })),
  }
}
