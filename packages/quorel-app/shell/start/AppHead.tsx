import { startTransition, useEffect, useState } from 'react'
import { PageMeta } from '#/components/layout/PageMeta'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'

/** Width and height in CSS pixels, and the pixel ratio. */
const startUpScreens = [
  [1024, 1366, 2],
  [834, 1194, 2],
  [768, 1024, 2],
  [834, 1112, 2],
  [810, 1080, 2],
  [428, 926, 3],
  [390, 844, 3],
  [375, 812, 3],
  [414, 896, 3],
  [414, 896, 2],
  [414, 736, 3],
  [375, 667, 2],
  [320, 568, 2],
] as const

const startUpImages = startUpScreens.flatMap(([width, height, ratio]) => {
  const screen = `(device-width: ${width}px) and (device-height: ${height}px) and (-webkit-device-pixel-ratio: ${ratio})`
  const image = (wide: number, high: number, orientation: string) => ({
    href: `/assets/icons/apple-splash-${wide * ratio}-${high * ratio}.jpg`,
    media: `${screen} and (orientation: ${orientation})`,
  })
  return [image(width, height, 'portrait'), image(height, width, 'landscape')]
})

const HomeScreenLinks = () => (
  <>
    <link rel="apple-touch-icon" href="/assets/icons/apple-icon-180.png" />
    <meta name="apple-mobile-web-app-capable" content="yes" />
    {startUpImages.map(({ href, media }) => (
      <link key={media} rel="apple-touch-startup-image" href={href} media={media} />
    ))}
  </>
)

/** What a shared link and a home screen show of the application as a whole. */
export function AppHead() {
  // Two dozen elements that nobody looks for before there is a page.
  const [isShown, setShown] = useState(false)
  useEffect(() => void firstFrameEnded.then(() => startTransition(() => setShown(true))), [])
  return (
    <>
      <PageMeta />
      <meta property="og:url" content={runtimeConfig.meta.url} />
      <meta property="og:type" content="website" />
      <link rel="manifest" href="/assets/manifest.json" />
      {isShown && <HomeScreenLinks />}
    </>
  )
}
