import { type ReactNode, useEffect } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'

type Head = { title: string; tags: Record<string, string | undefined> }

// The page mounted last stands innermost and wins; leaving it gives the head back to the one around it.
const shown = new Map<symbol, Head>()

function tag(key: string) {
  const attribute = /^(og|twitter):/.test(key) ? 'property' : 'name'
  const selector = `meta[${attribute}="${key}"]`
  const found = document.head.querySelector(selector)
  if (found) return found
  const made = document.createElement('meta')
  made.setAttribute(attribute, key)
  return document.head.appendChild(made)
}

function write() {
  const head = [...shown.values()].at(-1)
  if (!head) return
  if (document.title !== head.title) document.title = head.title
  for (const [key, value = ''] of Object.entries(head.tags)) {
    const element = tag(key)
    if (element.getAttribute('content') !== value) element.setAttribute('content', value)
  }
}

export const pageTitle = (title: string | (string | null | undefined)[] | undefined, metaTitle: string) =>
  [title].flat().concat(metaTitle).filter(Boolean).join(' | ')

export function PageMeta({
  title,
  description,
  ogImage = runtimeConfig.meta.ogImage,
  children,
}: {
  /** The route's own unless given. */
  title?: string | (string | null | undefined)[]
  description?: string | null
  ogImage?: string | null
  children?: ReactNode
}) {
  const { t } = useTranslator()
  const routeTitle = useRouteTitle()
  const text = pageTitle(title ?? routeTitle, t('metaTitle', runtimeConfig.appName))
  const about = description || t('metaDescription', '')
  const image = ogImage || runtimeConfig.meta.ogImage
  useEffect(() => {
    const key = Symbol()
    shown.set(key, {
      title: text,
      tags: {
        'og:title': text,
        description: about,
        'og:description': about,
        'twitter:description': about,
        'og:image': image,
        'twitter:image': image,
      },
    })
    write()
    return () => {
      shown.delete(key)
      write()
    }
  }, [text, about, image])
  return children
}
