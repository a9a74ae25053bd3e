import { expect, test } from 'vitest'
import { type Cover, type Deed, type Entry, type Event, isLeft, type Place, proceed } from './place'

const pageAt = (pathname: string, key: string) => ({ pathname, search: '', state: undefined, key })

/** A browser that has opened `/home`, and what happens in it. */
function openTab(isFirst?: true) {
  const start: Entry = {
    page: pageAt('/home', 'start'),
    id: 'start',
    before: isFirst ? undefined : '/before',
    covers: 0,
    index: isFirst ? 0 : 1,
    isFirst,
  }
  const entries: Entry[] = isFirst
    ? [start]
    : [{ page: pageAt('/before', 'before'), id: 'before', covers: 0, index: 0, isFirst: true }, start]
  let at = entries.length - 1
  let place: Place = {
    shown: start.page,
    entry: start,
    visit: 0,
    covers: [],
    turn: 0,
  }
  let keys = 0
  let covers: Cover[] = []
  let isSlow = false
  let isLazy = false
  let asked: number[] = []
  let visit = 0
  const events: Event[] = []

  function carryOut(deed: Deed) {
    if (deed.do === 'pushState') entries.splice(++at, entries.length, deed.entry)
    if (deed.do === 'replaceState') entries[at] = deed.entry
    if (deed.do === 'go back') asked.push(-1)
    if (deed.do === 'go forward') asked.push(1)
    if (deed.do === 'fetch')
      events.push(
        isSlow ? { type: 'waits', oldPage: 'closed', turn: deed.turn } : { type: 'ready', turn: deed.turn },
      )
    if (deed.do === 'close') uncover(deed.cover)
    // What lies over a page goes with it.
    if (deed.do === 'draw' && place.visit !== visit) {
      visit = place.visit
      covers = []
      events.push({ type: 'covered', covers })
    }
  }
  function tell(event: Event) {
    events.push(event)
    for (let next = events.shift(); next; next = events.shift()) {
      const [changed, ...deeds] = proceed(place, next)
      place = changed
      deeds.forEach(carryOut)
    }
    if (!place.awaited && covers.length > place.entry.covers) tell({ type: 'covered', covers })
  }
  function step(by: number) {
    if (!entries[at + by]) return
    at += by
    tell({ type: 'stepped', to: entries[at]! })
  }
  /** One after the other, the user's own last. */
  function takeSteps(own?: number) {
    if (own) asked.push(own)
    for (let by = asked.shift(); by !== undefined; by = asked.shift()) step(by)
  }
  function uncover(cover = covers.at(-1)) {
    covers = covers.filter((one) => one !== cover)
    events.push({ type: 'covered', covers })
  }
  const tellTurn = (type: 'ready' | 'overdue') => tell({ type, turn: place.turn })
  const wait = (oldPage: 'late' | 'free') => tell({ type: 'waits', oldPage, turn: place.turn })

  const happenings: Record<string, () => unknown> = {
    back: () => tell({ type: 'back' }),
    '←': () => takeSteps(-1),
    '→': () => takeSteps(1),
    '←←←': () => takeSteps(-3),
    '→→': () => takeSteps(2),
    reload() {
      if (isLazy) return
      const entry = entries[at]!
      covers = []
      visit = 0
      place = { shown: entry.page, entry, visit, covers, turn: 0 }
    },
    slow: () => (isSlow = true),
    code: () => {
      isSlow = false
      tellTurn('ready')
    },
    lost: () => wait('free'),
    late: () => wait('late'),
    use: () => tell({ type: 'used' }),
    lazy: () => (isLazy = true),
    steps: () => (isLazy = false),
    stuck: () => {
      asked = []
      tellTurn('overdue')
    },
    help() {
      covers = [...covers, { close: () => {} }]
      tell({ type: 'covered', covers })
    },
    close: () => {
      uncover()
      tell(events.shift()!)
    },
  }

  return {
    run(happening: string) {
      const [, sign, path] = /^(=?)(\/.*)$/.exec(happening) ?? []
      if (sign && path === place.entry.before) tell({ type: 'back' })
      else if (path) tell({ type: 'link', to: pageAt(path, `k${++keys}`), how: sign ? 'replace' : 'push' })
      else happenings[happening]!()
      if (!isLazy) takeSteps()
    },
    /** The history, with the present entry in brackets and a + for each one of the same page below; and what is seen if that is another page. */
    tellPlace() {
      const line = entries.map(({ page, id }, index) => {
        const below = entries.slice(0, index).filter((entry) => entry.id === id)
        const text = page.pathname.slice(1) + '+'.repeat(below.length)
        return index === at ? `[${text}]` : text
      })
      const { shown, awaited } = place
      const isElsewhere = shown.pathname !== entries[at]!.page.pathname || isLeft(place)
      return (
        line.join(' ') + (isElsewhere ? `, on ${shown.pathname.slice(1)}: ${awaited?.oldPage ?? 'free'}` : '')
      )
    },
    look: () => `${place.shown.key} ${covers.length}`,
    isAtRest: () => !place.awaited && !asked.length,
    canGoBack: () => at > 0 && !entries[at]!.isFirst,
    canGoForward: () => at < entries.length - 1,
    address: () => entries[at]!.page.pathname,
    shown: () => place.shown.pathname,
  }
}

test.each([
  // Links
  ['a tap on a link', '/a', 'before home [a]'],
  ['a tap on the tab that is open', '/a /a', 'before home [a]'],
  ['a tap on a link whose page isn’t there yet', 'slow /a', 'before home [a], on home: closed'],
  ['the same, half a second later', 'slow /a late', 'before home [a], on home: late'],
  ['the page comes', 'slow /a code', 'before home [a]'],
  ['a tap on another tab, while the first one’s page is on its way', 'slow /a /b code', 'before home [b]'],
  ['a tap on the old page’s own tab instead', 'slow /a /home', 'before home [home+]'],
  ['… and then on another one', 'slow /a /home /b code ←', 'before [home] b'],
  ['a question of the old page instead, such as the login', 'slow /a use', 'before home [home+]'],
  ['a page that leads on by itself', '/a =/b', 'before home [b]'],
  // Steps back
  ['Back', '/a /b back', 'before home [a] b'],
  ['Back, instead of a page that is on its way', 'slow /a back', 'before [home] a'],
  ['an impatient second press on Back', '/a /b lazy back back steps', 'before home [a] b'],
  ['a step back whose page isn’t there yet', '/a slow ← ', 'before [home] a, on a: closed'],
  ['… and forward again', '/a slow ← →', 'before home [a]'],
  ['a step back that the browser never takes', '/a lazy back stuck', 'before home [a]'],
  ['a link from outside, while the browser goes back', '/a lazy back /b steps', 'before home [b]'],
  // A page that can't be had
  ['a page that can’t be had leaves the old one free', 'slow /a lost', 'before home [a], on home: free'],
  ['… and opens once it can', 'slow /a lost code', 'before home [a]'],
  ['… but not for somebody who goes on with the old one', 'slow /a lost use code', 'before home [home+]'],
  ['… or goes back from there', 'slow /a lost back code', '[before] home home+'],
  [
    '… and Back, when a step forward had asked for it, and then a tap',
    '/a ← slow → /a lost use code ←',
    '[before] home home+',
  ],
  // Whole pages over a page
  ['a page over the page', 'help', 'before home [home+]'],
  ['a step back closes it', 'help ←', 'before [home] home+'],
  ['of two, a step back closes the upper one', 'help help ←', 'before home [home+] home++'],
  [
    '… and the lower one, when the upper one was closed by its cross',
    'help help close ←',
    'before home [home+] home++',
  ],
  ['Back, after one was closed by its cross', '/a help close ←', 'before [home] a a+'],
  ['a tap on the tab that is open, after the same, and Back', '/a help close /a ←', 'before [home] a a+'],
  ['a link takes the entry of a closed one', 'help close /a', 'before home [a]'],
  ['a link in one of two', 'help help /a close close ←', 'before home [home+] a'],
  ['a page that leads on from under one, and Back', '/a help =/b ←', 'before [home] b b+'],
  ['… and forward, after a step back had closed it', '/a help ← =/b →', 'before home b [b+]'],
  ['a step forward passes what was closed', 'help close reload /a ← ← → →', 'before home home+ [a]'],
  ['a link, after a step back has closed the upper one', 'help help ← /a →', 'before home home+ [a]'],
])('%s', (_, happenings, place) => {
  const tab = openTab()
  for (const happening of happenings.trim().split(' ')) tab.run(happening)
  expect(tab.tellPlace()).toBe(place)
})

test('on the first page of a tab, a step back from what was closed there leads nowhere, and it can be used', () => {
  const tab = openTab(true)
  for (const happening of ['help', 'close', '←']) tab.run(happening)
  expect(tab.tellPlace()).toBe('[home] home+')
})

const happenings =
  '/a /b /c /home =/d =/e back ← ← ←←← → →→ reload slow slow code code late lost use lazy steps steps help help close'.split(
    ' ',
  )

/** What is wrong after all this, when everything has come to rest. */
function findFault(past: string[]) {
  const tab = openTab()
  for (const happening of past) if (tab.canGoBack() || !/back|←/.test(happening)) tab.run(happening)
  for (const rest of ['steps', 'code', 'code', 'stuck', 'code']) tab.run(rest)
  if (!tab.isAtRest() || tab.shown() !== tab.address()) return tab.tellPlace()
  while (tab.canGoBack()) {
    const before = tab.look()
    tab.run('←')
    if (tab.look() === before) return `${tab.tellPlace()} after a step back`
  }
  while (tab.canGoForward()) {
    const before = tab.look()
    tab.run('→')
    if (tab.look() === before && tab.canGoForward()) return `${tab.tellPlace()} after a step forward`
  }
}

/** Whether another page is shown than by a plain list of those that were opened, where each comes at once. */
function findOtherPage(past: string[]) {
  const tab = openTab()
  const pages = ['/before', '/home']
  let at = 1
  for (const happening of past) {
    const isBack = ['back', '←'].includes(happening)
    if (isBack && !tab.canGoBack()) continue
    const before = tab.look()
    const isCovered = !before.endsWith(' 0')
    tab.run(happening)
    const [, sign, path] = /^(=?)(\/.*)$/.exec(happening) ?? []
    if (sign && path !== pages[at - 1]) pages[at] = path!
    else if (sign || happening === 'back' || (isBack && !isCovered)) at--
    else if (path && path !== pages[at]) pages.splice(++at, pages.length, path)
    else if (happening === '→' && tab.look() !== before) at++
    if (tab.shown() !== pages[at]) return `${tab.tellPlace()} in place of ${pages[at]}`
  }
}

const atOnce = happenings.filter((happening) => /[/]|^[←→]$|back|help|close|reload/.test(happening))

test.each([
  ['the page of the address is shown in the end, and each step does what one sees', happenings, findFault],
  ['a step back leads to the page that one saw before', atOnce, findOtherPage],
])('whatever happens, %s', (_, choice, find) => {
  let last = 7919
  const throwDice = (sides: number) => {
    last = (last * 48_271) % 2_147_483_647
    return last % sides
  }
  for (let walk = 0; walk < 3000; walk++) {
    let past = Array.from({ length: 25 }, () => choice[throwDice(choice.length)]!)
    if (!find(past)) continue
    // The shortest way there says most.
    for (let index = 0; index < past.length; ) {
      const shorter = past.toSpliced(index, 1)
      if (find(shorter)) past = shorter
      else index++
    }
    expect.fail(`${past.join(' ')}: ${find(past)}`)
  }
})
