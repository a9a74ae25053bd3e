import { useEffect } from 'react'
import { useGraphQLClient } from '#/shell/data/client'
import { followOtherPayments } from '#/shell/data/otherPayments'
import { tellAgain } from '#/shell/navigation/toldAgain'

// What nobody looks or listens for before there is a page: in one file, fetched behind the first frame.

tellAgain()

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

/** Draws what a home screen wants to know, and listens to the browser's other windows. */
export function BehindFirstFrame() {
  const client = useGraphQLClient()
  useEffect(() => followOtherPayments(client), [client])
  return (
    <>
      <link rel="apple-touch-icon" href="/assets/icons/apple-icon-180.png" />
      <meta name="apple-mobile-web-app-capable" content="yes" />
      {startUpImages.map(({ href, media }) => (
        <link key={media} rel="apple-touch-startup-image" href={href} media={media} />
      ))}
    </>
  )
}

let voice: HTMLElement | undefined

/** Out of sight, and in a tree of its own, so that the page holds its title once. */
function createVoice() {
  const host = document.createElement('div')
  host.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  voice = document.createElement('p')
  voice.setAttribute('role', 'status')
  host.attachShadow({ mode: 'closed' }).append(voice)
  document.body.append(host)
  return voice
}

/** Tells a screen reader the page's title, unless the function that it gives is called first. */
export function speakTitle() {
  const region = voice ?? createVoice()
  region.textContent = ''
  let timer: ReturnType<typeof setTimeout>
  const speak = () => {
    titles.disconnect()
    region.textContent = document.title
  }
  // A title is often complete only with the page's data.
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(speak, 500)
  }
  const titles = new MutationObserver(wait)
  titles.observe(document.querySelector('title')!, { childList: true })
  wait()
  return () => {
    clearTimeout(timer)
    titles.disconnect()
  }
}
