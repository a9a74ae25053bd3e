import { expect, test } from 'vitest'
import { drmSources } from './drm/drmSources'
import { chooseSource, libraryScriptAddress, toDrmSettings } from './drm/streamingSettings'
import { formatPlaybackTime, formatRemainingTime, withinMedia } from './playbackTime'

test.each([
  [0, '00:00'],
  [59.99, '00:59'],
  [65.7, '01:05'],
  [6000, '100:00'],
])('%s seconds read %s', (seconds, text) => expect(formatPlaybackTime(seconds)).toBe(text))

test.each([
  [10.9, 30.2, '00:20'],
  [31, 30.9, '00:00'],
  [4, Number.NaN, ''],
  [4, Number.POSITIVE_INFINITY, ''],
])('at %s of %s seconds "%s" remains', (position, duration, text) =>
  expect(formatRemainingTime(position, duration)).toBe(text),
)

test.each([
  [-6, 30, 0],
  [35, 30, 30],
  [3, Number.NaN, 3],
])('a jump to %s of %s seconds lands at %s', (seconds, duration, landed) =>
  expect(withinMedia(seconds, duration)).toBe(landed),
)

const settings = { functionsEndpoint: 'https://f.test', fairplayCertificateUrl: 'https://f.test/drm/certs' }

test('each system asks its own address for a licence, with the token', () => {
  const Authorization = 'Bearer token'
  const bytes = 'application/octet-stream'
  expect(toDrmSettings(drmSources({ dashUri: 'a.mpd', hlsUri: null }, 'token', settings))).toEqual({
    servers: {
      'com.microsoft.playready': 'https://f.test/drm/playready',
      'com.widevine.alpha': 'https://f.test/drm/widevine',
      'com.apple.fps': 'https://f.test/drm/fairplay',
    },
    advanced: {
      'com.microsoft.playready': { headers: { Authorization }, serverCertificateUri: '' },
      'com.widevine.alpha': {
        headers: { Authorization, 'Content-Type': bytes, Accept: bytes },
        serverCertificateUri: '',
      },
      'com.apple.fps': { headers: { Authorization }, serverCertificateUri: 'https://f.test/drm/certs' },
    },
  })
})

test.each([
  ['a.mpd', 'a.m3u8', true, 'a.m3u8'],
  ['a.mpd', 'a.m3u8', false, 'a.mpd'],
  ['a.mpd', null, true, 'a.mpd'],
  [null, 'a.m3u8', false, 'a.m3u8'],
])('of %s and %s, with FairPlay %s, %s is played', (dashUri, hlsUri, hasFairPlay, played) =>
  expect(chooseSource(drmSources({ dashUri, hlsUri }, 'token', settings), hasFairPlay).src).toBe(played),
)

test.each([
  ['https://cdn.test/player/', 'http://app.test', 'https://cdn.test/player/shaka-player.compiled.js'],
  ['http://app.test/player', 'http://app.test', 'http://app.test/player/shaka-player.compiled.js'],
  ['http://cdn.test/player', 'https://app.test', undefined],
  ['http://app.test.evil.test', 'http://app.test', undefined],
  ['data:text/javascript,alert(1)//', 'https://app.test', undefined],
])('the library in %s, seen from %s, is loaded from %s', (folder, origin, address) =>
  expect(libraryScriptAddress(folder, origin)).toBe(address),
)
