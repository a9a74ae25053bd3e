import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useOwnMessages } from '#/i18n/messages'
import { generateBannerImage, type ImageTemplate } from './generateBannerImage'

type Pictures<Name extends string> = Partial<Record<Name, string>>

/**
 * Has the templates drawn one after the other, and again when they change. `complete` asks for those that are
 * still missing; after a failure, which is shown, it gives nothing.
 */
export function useGeneratedPictures<Name extends string>(
  templates: [Name, ImageTemplate | null | undefined][],
) {
  const { showError, withdraw } = useOwnMessages()
  const key = JSON.stringify(templates)
  const [result, setResult] = useState<{ key: string; pictures?: Pictures<Name> }>()
  const drawn = useRef(new Map<string, string>())
  const run = useRef<{ key: string; done: Promise<Pictures<Name> | undefined> }>(undefined)

  async function drawAll() {
    const pictures: Pictures<Name> = {}
    for (const [name, template] of templates) {
      if (!template) continue
      const design = JSON.stringify(template)
      const address = drawn.current.get(design) ?? (await generateBannerImage(template))
      drawn.current.set(design, address)
      pictures[name] = address
    }
    return pictures
  }

  function complete() {
    if (run.current?.key === key) return run.current.done
    withdraw()
    const done = drawAll()
      .catch((error) => void showError(error))
      .then((pictures) => {
        if (run.current?.key !== key) return pictures
        if (!pictures) run.current = undefined
        setResult({ key, pictures })
        return pictures
      })
    run.current = { key, done }
    return done
  }

  const onTemplates = useEffectEvent((_: string) => void complete())
  useEffect(() => onTemplates(key), [key])

  return { pictures: result?.pictures, generating: result?.key !== key, complete }
}

export const useCampaignEyecatch = (banner?: ImageTemplate | null) =>
  useGeneratedPictures(banner?.templateId ? [['banner', banner]] : []).pictures?.banner
