import type { ImageTemplateFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { i18n } from '#/i18n/translations'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

export type ImageTemplate = Omit<ImageTemplateFragment, '__typename'>

/** Holds nothing of the request, whose key and photo must stay out of crash reports. Status 0: no answer. */
class GenerationError extends Error {
  status: number
  constructor(status: number) {
    super(i18n.t('consoleCampaignDetail:generationFailed'))
    this.status = status
  }
}

const readImageAsDataUrl = (photo: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(typeof reader.result === 'string' ? reader.result : '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(photo)
  })

export async function buildBannerRequest(
  { templateFormatName, overrideElements }: ImageTemplate,
  photo?: Blob,
) {
  const encoded = photo && { image_encoded: await readImageAsDataUrl(photo) }
  const members = (overrideElements ?? []).flatMap(({ elementName, type, value }): [string, object][] => {
    if (!elementName) return []
    if (type === 'text') return [[elementName, { payload: value ?? '' }]]
    return type === 'image' ? [[elementName, encoded ?? { image_url: value ?? '' }]] : []
  })
  return { template_format_name: templateFormatName ?? '', elements: Object.fromEntries(members) }
}

/** Has a template drawn, with the photo in all its pictures, and gives the address of the result. */
export async function generateBannerImage(template: ImageTemplate, photo?: Blob): Promise<string> {
  const path = `/banner-builder/${encodeURIComponent(template.templateId ?? '')}/generate`
  let status = 0
  try {
    const response = await fetch(`${import.meta.env.QUOREL_BANNER_URL ?? ''}${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'x-api-key': runtimeConfig.abyssaleApiKey },
      body: JSON.stringify(await buildBannerRequest(template, photo)),
    })
    status = response.status
    const url: unknown = response.ok && (await response.json())?.image?.url
    if (url && typeof url === 'string') return url
  } catch {
    // Told below, like every other failure.
  }
  throw new GenerationError(status)
}
