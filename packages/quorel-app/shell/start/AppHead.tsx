import { type ReactNode, startTransition, useEffect, useState } from 'react'
import { PageMeta } from '#/components/layout/PageMeta'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'

/** What a shared link and a home screen show of the application as a whole. */
export function AppHead() {
  // Two dozen elements that nobody looks for before there is a page.
  const [links, setLinks] = useState<ReactNode>()
  useEffect(() => {
    const show = ({ BehindFirstFrame }: typeof import('./behindFirstFrame')) =>
      startTransition(() => setLinks(<BehindFirstFrame />))
    firstFrameEnded.then(() => import('./behindFirstFrame')).then(show, () => undefined)
  }, [])
  return (
    <>
      <PageMeta />
      <meta property="og:url" content={runtimeConfig.meta.url} />
      <meta property="og:type" content="website" />
      <link rel="manifest" href="/assets/manifest.json" />
      {links}
    </>
  )
}
