/*
 * Makes up the files of a tenant's folder on request: theme and version settings as JSON, help
 * pages as HTML, and pictures as SVG text. `drawTenantFile` tries these kinds in that order and
 * walks the `pictures` table last, where the first pattern that matches hands its captured parts
 * to a drawing function. Those functions compose shape strings inside `drawing`, or pass an
 * address on to `drawPicture`. A path that fits no rule yields undefined, which the storage
 * service turns into a 404.
 */
import { drawPicture } from '../graphql/pictures/drawPicture.ts'
import {
  circle,
  createRandom,
  drawing,
  linear,
  path,
  radial,
  rect,
  repeat,
  star,
  tag,
  write,
} from '../graphql/pictures/shapes.ts'
import { artistThemes, neonBackdrop } from './artistThemes.ts'
import { guide, tradeRequest } from './guides.ts'
import { tutorials } from './tutorials.ts'

const brand = ['#7EC5A3', '#498CB8', '#296AC5']
/**
 * Defines the gradient under the id `brand`; a drawing that fills with `url(#brand)` has to
 * include this string, or the reference points nowhere.
 */
const brandFill = `<defs>${linear('brand', brand, 35)}</defs>`

const icon = () =>
  drawing(
    512,
    512,
    brandFill,
    rect(0, 0, 512, 512, 'url(#brand)', { rx: 112 }),
    circle(256, 256, 150, 'none', { stroke: '#ffffff66', 'stroke-width': 14 }),
    star(256, 256, 128, '#fff', 8, 0.5),
  )

/**
 * The star is centred on 50 50, the point that the animation turns it about, so it spins in place.
 * Both have to change together.
 */
const loading = () =>
  drawing(
    100,
    100,
    brandFill,
    tag(
      'g',
      {},
      star(50, 50, 40, 'url(#brand)', 8, 0.5) +
        '<animateTransform attributeName="transform" type="rotate" from="0 50 50" to="360 50 50" dur="4s" repeatCount="indefinite"/>',
    ),
  )

const wordmark = () =>
  drawing(
    640,
    360,
    `<defs>${radial('glow', ['#fff@.45', '#fff@0'])}</defs>`,
    circle(320, 130, 128, 'url(#glow)'),
    star(320, 130, 84, '#fff', 8, 0.5),
    write('Quorel', 320, 306, 96, '#fff', { 'letter-spacing': 4 }),
  )

const bell = () =>
  drawing(
    480,
    360,
    brandFill,
    circle(240, 180, 150, '#498CB822'),
    path('M240 74a74 74 0 0 1 74 74c0 66 26 84 26 84H140s26-18 26-84a74 74 0 0 1 74-74Z', 'url(#brand)'),
    path('M210 248a30 30 0 0 0 60 0Z', '#296AC5'),
    circle(308, 104, 28, '#F83D53'),
    write('1', 308, 115, 32, '#fff'),
  )

// A long name is told by its capital letters, so that it can be read at the size of a logo.
function cardBrand(name: string) {
  // `LongName` becomes `LN`, while a name of up to six letters stays as it is.
  const label = name.length > 6 ? name.replace(/[^A-Z]/g, '') : name
  return drawing(
    80,
    64,
    rect(1, 7, 78, 50, '#fff', { rx: 7, stroke: '#C1D0D7', 'stroke-width': 2 }),
    rect(1, 17, 78, 8, '#E5ECEF'),
    write(label, 40, 48, 21, '#1341A3'),
  )
}

// Shown 12 px small: colour and points tell them apart.
const rarities: Record<string, [points: number, color: string]> = {
  One: [4, '#97A7B0'],
  Two: [5, '#FF8B03'],
  Three: [6, '#FF3B30'],
  Four: [7, '#00CBFF'],
  Five: [8, '#C46BE8'],
}

function rarity(name: string) {
  // A name outside the table is drawn like `One`, with four grey points.
  const [points, color] = rarities[name] ?? [4, '#97A7B0']
  return drawing(32, 32, star(16, 16, 16, color, points, 0.5))
}

const coin = (letter: string) =>
  drawing(64, 64, brandFill, circle(32, 32, 31, 'url(#brand)'), write(letter, 32, 44, 34, '#fff'))

const stamp = () =>
  drawing(
    100,
    100,
    circle(50, 50, 42, 'none', { stroke: '#F83D53', 'stroke-width': 7 }),
    path('M28 52l15 15 30-32', 'none', {
      stroke: '#F83D53',
      'stroke-width': 10,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    }),
  )

/**
 * The tails come first so that the band covers their inner ends: the left one reaches x 90 and the
 * band starts at 60, the right one starts at 660 and the band ends at 690.
 */
const ribbon = () =>
  drawing(
    750,
    140,
    `<defs>${linear('red', ['#f2456b', '#c81e4f'])}</defs>`,
    path('M0 30H90V130H0L40 80ZM750 30H660V130H750L710 80Z', '#96123a'),
    rect(60, 10, 630, 104, 'url(#red)', { rx: 14, stroke: '#fad862', 'stroke-width': 6 }),
  )

const confetti = ['#fad862', '#ff8fb1', '#7be0ff', '#fff']

function fanfare() {
  const random = createRandom(4)
  // Twelve wedges at steps of 30 degrees go once round the middle, 375 450. Each is 700 long, more
  // than the 586 or so from there to a corner, so its far end stays out of sight.
  const rays = repeat(12, (index) =>
    path('M375 450L285 -250H465Z', '#fff', { opacity: 0.1, transform: `rotate(${index * 30} 375 450)` }),
  )
  // Beside the middle, where the texts stand.
  const stars = repeat(36, (index) => {
    // Odd stars keep x between 10 and 80, even ones are mirrored to between 670 and 740. Their
    // heights step by 25, from 0 to 875.
    const x = random.between(10, 80)
    return star(index % 2 ? x : 750 - x, index * 25, random.between(6, 15), random.pick(confetti))
  })
  const sky = `<defs>${radial('sky', ['#c0429b', '#6a2bb8', '#35208a'])}</defs>`
  return drawing(750, 900, sky, rect(0, 0, 750, 900, 'url(#sky)'), rays, stars)
}

/**
 * The number in the file name counts from one, so `membershipExplain_1` takes the first entry.
 */
const explanations = [
  'friends/square/members',
  'neon/square/live',
  'garden/square/goods',
  'night/square/letters',
]

// Every picture is drawn, whatever its name ends in: a browser goes by the content type.
const pictures: [RegExp, (part: string, more: string) => string][] = [
  [/icon\.png$/, icon],
  [/loading\.png$/, loading],
  [/og\.png$/, () => drawPicture('/night/wide/og.svg')],
  [/tutorial\/Tutorial0([1-3])\.jpg$/, (step) => tutorials[Number(step) - 1]!()],
  [/login\/login_background\.jpg$/, () => drawPicture('/night/card/welcome.svg')],
  [/login\/login_foreground\.png$/, wordmark],
  [/login\/artist_explanation\.png$/, () => drawPicture('/neon/photo/stage.svg')],
  [/requestPermission\/requestPermission\.png$/, bell],
  [/creditcard\/(.+)_logo\.png$/, cardBrand],
  [/rarity\/Rarity(\w+)\.svg$/, rarity],
  [/nft\/(\w)\w*\.png$/, (letter) => coin(letter.toUpperCase())],
  [/bonus\/clearStamp\.png$/, stamp],
  [/bonus\/loginbonus_title_bg\.svg$/, ribbon],
  [/bonus\/loginbonus_bg_anime\.png$/, fanfare],
  [/info\/TradeRequestInfo\.png$/, tradeRequest],
  [/info\/(thread|artistTrade)Info--(dark|light)\.png$/, guide],
  [/artists\/neon_parade\.svg$/, neonBackdrop],
  [/console\/membership_banner\.png$/, () => drawPicture('/garden/strip/members.svg')],
  [/console\/membershipExplain_(\d)\.png$/, (row) => drawPicture(`/${explanations[Number(row) - 1]}.svg`)],
]

/**
 * The topic goes into the markup as it is. The pattern in `drawTenantFile` lets through word
 * characters and hyphens; a wider one would call for escaping here.
 */
const helpPage = (topic: string) =>
  `<!doctype html><html lang="ja"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${topic}</title><body style="max-width:36em;margin:4em auto;padding:0 1em;font:16px/1.8 system-ui">
<h1>${topic}</h1><p>このページは本番のサーバーにあります。<br>This page is on the hosted server.</p>`

const theme = {
  palette: { primary: { main: '#459CFF', light: '#E2F1FE', dark: '#1640A1' } },
  artists: artistThemes,
}

/** A file of the tenant's or the common folder; undefined when there is none of that name. */
export function drawTenantFile(path: string) {
  if (path.endsWith('/theme.json')) return { type: 'application/json', content: JSON.stringify(theme) }
  if (/\/versions\/\w+\.json$/.test(path))
    return { type: 'application/json', content: JSON.stringify({ ios: '1.0.0', android: '1.0.0' }) }
  const [, topic] = /\/storage\/help\/([\w-]+)$/.exec(path) ?? []
  if (topic) return { type: 'text/html', content: helpPage(topic) }
  // The patterns are tied to the end of the path alone, so a picture is found whatever folder
  // comes before it. A new pattern that overlaps an older one has to stand above it to win.
  for (const [pattern, draw] of pictures) {
    const match = pattern.exec(path)
    // `info/threadInfo--dark.png` calls `guide('thread', 'dark')`; a pattern without groups passes
    // empty strings.
    if (match) return { type: 'image/svg+xml', content: draw(match[1] ?? '', match[2] ?? '') }
  }
  return undefined
}
