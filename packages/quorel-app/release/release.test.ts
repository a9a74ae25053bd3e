// @vitest-environment node
import { execFile } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, relative } from 'node:path'
import { fileURLToPath } from 'node:url'
import { parseEnv, promisify } from 'node:util'
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import { tenant as demo } from '../tenants/demo'
import { tenant as solo } from '../tenants/solo'
import { contentPolicy } from './contentPolicy'
import { publicPaths } from './publicPaths'

const file = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const example = parseEnv(readFileSync(file('example.env'), 'utf8'))
const outDir = mkdtempSync(join(tmpdir(), 'release-'))
afterAll(() => rmSync(outDir, { recursive: true }))

// Other builds may run meanwhile, as each has a folder of its own.
const options = ['-c', file('../vite.config.ts'), '--outDir', outDir, '--bypass-lock']
const build = (settings: object) =>
  promisify(execFile)(process.execPath, [file('../../../node_modules/.bin/vite'), 'build', ...options], {
    env: { PATH: process.env.PATH, ...settings },
  })

test.each([
  [{}, /QUOREL_ORGANIZATION_ID, QUOREL_GRAPHQL_URL, .*QUOREL_BACKEND_API_KEY/],
  [{ ...example, QUOREL_GRAPHQL_URL: '' }, /start without QUOREL_GRAPHQL_URL\./],
  [{ ...example, QUOREL_TENANT: 'solo' }, /start without QUOREL_ARTIST_ID\./],
])('a release that could not start fails and says why (%#)', async (settings, reason) => {
  await expect(build(settings)).rejects.toThrow(reason)
})

describe('a release', () => {
  const secret = 'not-for-the-public'
  const read = (path: string) => readFileSync(join(outDir, path), 'utf8')
  let warnings: string
  let output: string
  let paths: string[]

  beforeAll(async () => {
    const secrets = { QUOREL_SECRET: secret, QUOREL_BACKEND_API_KEY_OF_ADMIN: secret, VITE_SECRET: secret }
    ;({ stdout: output, stderr: warnings } = await build({ ...example, ...secrets }))
    paths = readdirSync(outDir, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map((entry) => relative(outDir, join(entry.parentPath, entry.name)))
  }, 300_000)

  test('says what it lacks', () => {
    expect(warnings).toContain('Without QUOREL_CARD_KEY this release lacks registering a card.')
    expect(warnings).not.toContain('QUOREL_WEB_URL')
  })

  test('has no chunk over 1 MB but that of the video service, and does not warn of it', () => {
    const chunks = paths.filter((path) => /^assets\/[^/]+\.js$/.test(path))
    const large = chunks.filter((path) => Buffer.byteLength(read(path)) > 1e6)
    expect(large).toEqual([expect.stringContaining('hostedRoom')])
    expect(warnings).not.toContain('larger than')
  })

  test('holds its settings, and neither other variables of the machine nor a stand-in', () => {
    const holding = (text: string) => paths.filter((path) => read(path).includes(text))
    expect(holding('https://api.example.com/graphql')).not.toEqual([])
    expect(holding(secret)).toEqual([])
    // A decoder of the PDF renderer names the "/usr/local/" of its makers.
    expect(holding('/local/').filter((path) => !path.endsWith('.wasm'))).toEqual([])
    expect(paths.filter((path) => /plainMaps|localCustody|localRoom/.test(path))).toEqual([])
  })

  test('has the files that hosts and crawlers ask for', () => {
    expect(read('404.html')).toContain('アプリで内容を確認することができます。')
    expect(read('500.html')).toContain('お探しのページを表示できません')
    expect(read('robots.txt')).toContain('Sitemap: https://app.example.com/sitemap.xml')
    expect(read('sitemap.xml')).toContain('<loc>https://app.example.com/login</loc>')
    expect(JSON.parse(read('assets/manifest.json'))).toMatchObject({ name: 'Varno', start_url: '/' })
  })

  test('tells its host the policy, with the hashes of its own scripts and the hosts of its settings', () => {
    const [, policy = ''] = /Content-Security-Policy: (.*)/.exec(output) ?? []
    const inline = [...read('index.html').matchAll(/<script>(.*?)<\/script>/gs)].map(
      ([, script = '']) => script,
    )
    expect(inline).not.toEqual([])
    for (const script of inline)
      expect(policy).toContain(`'sha256-${createHash('sha256').update(script).digest('base64')}'`)
    expect(policy).toMatch(
      /; connect-src 'self' https:\/\/api\.example\.com https:\/\/storage\.example\.com /,
    )
    expect(policy).toContain('https://example.firebaseapp.com')
  })

  test('lists every other file for the live update', () => {
    const listed = JSON.parse(read('live-update-manifest.json'))
    const others = paths.filter((path) => path !== 'live-update-manifest.json').sort()
    expect(listed).toEqual(
      others.map((path) => {
        const content = readFileSync(join(outDir, path))
        const integrity = `sha256-${createHash('sha256').update(content).digest('base64')}`
        return { path, size: content.length, integrity }
      }),
    )
  })
})

test.each([
  ['many artists', demo, ['/top', '/home', '/artist'], ['/setting', '/tutorial', '/console/dashboard']],
  ['one artist', solo, ['/top', '/home'], ['/artist', '/myProfile']],
])('the sitemap of a tenant with %s has what a visitor may open', (_case, tenant, open, closed) => {
  const paths = publicPaths(tenant)
  expect(paths).toEqual(expect.arrayContaining(open))
  expect(paths.filter((path) => closed.includes(path))).toEqual([])
})

test.each([
  [
    'identity hosted, beside a data service on the own origin',
    { QUOREL_GRAPHQL_URL: '/graphql' },
    'https://identitytoolkit.googleapis.com',
  ],
  ['a video room elsewhere', { QUOREL_VIDEO_ROOM_URL: 'https://rooms.example/a' }, 'wss://rooms.example'],
])('the policy lets the page reach %s', (_case, settings, host) => {
  const [, reached = ''] = /connect-src ([^;]*)/.exec(contentPolicy('', settings)) ?? []
  expect(reached.split(' ')).toContain(host)
})
