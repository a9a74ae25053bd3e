import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { parseEnv } from 'node:util'
import { findBrowser, findOldestBrowser, installBrowsers, installWebkit } from './browser.mjs'
import { generate } from './generate.mjs'
import { root } from './run.mjs'

const reports = `${root}.cache/tests/`
const releaseSettings = parseEnv(readFileSync(`${root}packages/quorel-app/release/example.env`, 'utf8'))
/** How each test has ended, the last time that it ran. */
const outcomes = new Map()
let otherFailures = 0

// Checks run side by side, so each one's output is kept and shown in one piece.
function check(name, [script, ...args], settings = {}) {
  const start = Date.now()
  const child = spawn(process.execPath, [script, ...args], {
    cwd: root,
    env: { ...process.env, ...settings, ...(process.stdout.isTTY && { FORCE_COLOR: '1' }) },
  })
  const output = []
  child.stdout.on('data', (part) => output.push(part))
  child.stderr.on('data', (part) => output.push(part))
  return new Promise((resolve) =>
    child.on('close', (status) => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1)
      console.log(`\n── ${name}: ${status === 0 ? 'ok' : 'FAILED'} (${seconds} s)`)
      process.stdout.write(Buffer.concat(output))
      resolve(status === 0)
    }),
  )
}

const tool = (name, ...args) => [`node_modules/.bin/${name}`, ...args]

async function count(passed) {
  if (!(await passed)) otherFailures++
}

/** Gives the files whose tests have failed, unless something failed outside of tests. */
async function runTests(name, project, files = [], title = name) {
  const report = `${reports}${title}.json`
  const reporters = ['--reporter=default', '--reporter=./scripts/testReport.mjs']
  const passed = await check(title, tool('vitest', 'run', ...files, `--project=${project}`, ...reporters), {
    TEST_REPORT: report,
  })
  const { tests, errors } = readReport(report)
  for (const test of tests) {
    const key = `${name} ${test.id}`
    if (outcomes.get(key) === 'failed' && test.outcome === 'passed')
      console.log(`\nFailed at first, as said above, and passed by itself: ${test.name}`)
    // One that is left out the second time has still failed.
    if (['passed', 'failed'].includes(test.outcome)) outcomes.set(key, test.outcome)
  }
  const failed = tests.filter(({ outcome }) => outcome === 'failed')
  if (!errors && (passed || failed.length)) return [...new Set(failed.map(({ file }) => file))]
  otherFailures += errors || 1
  return []
}

/** All journeys at once keep a machine so busy that it may fail one. A few that fail run once more, by themselves. */
async function runJourneys(name, files) {
  const failed = await runTests(name, 'e2e', files)
  if (failed.length && failed.length <= 5) await runTests(name, 'e2e', failed, `${name}, once more`)
}

function readReport(path) {
  try {
    return JSON.parse(readFileSync(path, 'utf8'))
  } catch {
    return { tests: [], errors: 1 }
  }
}

// A bad line, a new release, the start, tabs and media are what older browsers do otherwise. Last comes every page once.
const journeysForOldest = [
  'badLine',
  'newRelease',
  'start',
  'artistTabs',
  'navigation',
  'keyboard',
  'media',
  'readers',
  'videoFeed',
  'routesJapanese',
  'routesJapaneseOthers',
].map((name) => `journeys/${name}.journey`)

const installed = installBrowsers()
generate()
rmSync(reports, { recursive: true, force: true })
mkdirSync(reports, { recursive: true })

await Promise.all([
  installed,
  count(check('format and lint', tool('biome', 'check'))),
  count(check('types', tool('tsc', '--noEmit'))),
  count(check('imports', ['scripts/cycles.mjs'])),
  count(check('release build', ['scripts/build.mjs', '--logLevel=error'], releaseSettings)),
  runTests('unit tests', 'unit'),
])
const browser = findBrowser()
const hasWebkit = installWebkit()
if (browser) {
  process.env.CHROMIUM_PATH = browser
  await runJourneys('journeys')
  const oldest = await findOldestBrowser()
  if (oldest) {
    process.env.CHROMIUM_PATH = oldest
    await runJourneys('journeys in Chromium 111', journeysForOldest)
  } else console.log('\nThe journeys in Chromium 111 were left out: it can’t be had or run here.')
} else {
  console.log('\nThe journeys need a browser: install Chromium and put it on the PATH.')
  otherFailures++
}
if (!hasWebkit)
  console.log(
    '\nThe journeys in WebKit were left out: they need WebKitWebDriver, Xvfb and openbox on the PATH.',
  )

const number = (outcome) => [...outcomes.values()].filter((each) => each === outcome).length
const failed = number('failed') + otherFailures
console.log(`\n${number('passed')} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
