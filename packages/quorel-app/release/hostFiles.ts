import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join, sep } from 'node:path'

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

type HostPage = { path: '/404' | '/500'; content: string; dark: boolean }

/**
 * A page that a host shows at any address. Its text stands in the file; where the scripts arrive too, the
 * application draws the same page over it, in the user's language.
 */
export function hostPage(indexHtml: string, { path, content, dark }: HostPage) {
  const colours = dark ? 'background:#121212;color:#fff' : 'background:#fff;color:#20343f'
  const layout = 'position:fixed;inset:0;padding:76px 32px;text-align:center;font:13px/1.6 sans-serif'
  const body = `<body data-host-page="${path}"><div id="root"><main style="${layout};${colours}">${content}</main></div></body>`
  return indexHtml
    .replace('</head>', '  <meta name="robots" content="noindex" />\n  </head>')
    .replace(/<body.*<\/body>/s, () => body)
}

export const notFoundContent = ({ description }: Record<'description', string>) =>
  `<p style="margin-top:218px">${escaped(description)}</p>`

export const serverErrorContent = (texts: Record<'title' | 'message' | 'desc' | 'goToTopPage', string>) =>
  `<p style="margin:0;font-size:32px;font-weight:bold">${escaped(texts.title)}</p>` +
  `<h1 style="margin:0 0 20px;font-size:18px">${escaped(texts.message)}</h1><p>${escaped(texts.desc)}</p>` +
  `<p style="margin-top:40px"><a href="/home" style="color:inherit">${escaped(texts.goToTopPage)}</a></p>`

export const robots = (site: string, isProduction: boolean) =>
  isProduction
    ? `User-agent: *\nDisallow: /console\n${site && `\nSitemap: ${site}/sitemap.xml\n`}`
    : 'User-agent: *\nDisallow: /\n'

export const sitemap = (addresses: string[]) =>
  [
    '<?xml version="1.0" encoding="UTF-8"?>',
    '<urlset xmlns="http://www.sitemaps.org/schemas/sitemap/0.9">',
    ...addresses.map((address) => `  <url><loc>${escaped(address)}</loc></url>`),
    '</urlset>\n',
  ].join('\n')

export const liveUpdateManifestName = 'live-update-manifest.json'

/** Every other file of a release, by which the phone application checks what it has fetched. */
export function liveUpdateManifest(folder: string) {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name !== liveUpdateManifestName && statSync(join(folder, name)).isFile())
    .sort()
    .map((name) => {
      const content = readFileSync(join(folder, name))
      const integrity = `sha256-${createHash('sha256').update(content).digest('base64')}`
      return { path: name.replaceAll(sep, '/'), size: content.length, integrity }
    })
}
