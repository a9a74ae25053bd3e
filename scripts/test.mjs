import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { parseEnv } from 'node:util'
import { findBrowser, findOldestBrowser, installBrowsers, installWebkit } from './browser.mjs'
import { generate } from './generate.mjs'
import { root } from './run.mjs'

const reports = `${root}.cache/tests/`
const releaseSettings = parseEnv(readFileSync(`${root}packages/quorel-app/release/example.env`, 'utf8'))
const tests = { passed: 0, failed: 0 }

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
      console.log(`\n── ${name}: ${status ? 'FAILED' : 'ok'} (${seconds} s)`)
      process.stdout.write(Buffer.concat(output))
      resolve(status === 0)
    }),
  )
}

const tool = (name, ...args) => [`node_modules/.bin/${name}`, ...args]

async function count(passed) {
  if (!(await passed)) tests.failed++
}

async function runTests(name, project, files = []) {
  const report = `${reports}${name}.json`
  const passed = await check(name, [
    ...tool('vitest', 'run', ...files, '--project', project, '--reporter=default', '--reporter=json'),
    `--outputFile.json=${report}`,
  ])
  const { numPassedTests, numFailedTests } = readReport(report)
  tests.passed += numPassedTests
  // A file that fails to load has no failed test of its own.
  tests.failed += passed ? 0 : Math.max(numFailedTests, 1)
}

function readReport(path) {
  try {
    return JSON.parse(readFileSync(path, 'utf8'))
  } catch {
    return { numPassedTests: 0, numFailedTests: 0 }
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
  await runTests('journeys', 'e2e')
  const oldest = await findOldestBrowser()
  if (oldest) {
    process.env.CHROMIUM_PATH = oldest
    await runTests('journeys in Chromium 111', 'e2e', journeysForOldest)
  } else console.log('\nThe journeys in Chromium 111 were left out: it can’t be had or run here.')
} else {
  console.log('\nThe journeys need a browser: install Chromium and put it on the PATH.')
  tests.failed++
}
if (!hasWebkit)
  console.log(
    '\nThe journeys in WebKit were left out: they need WebKitWebDriver, Xvfb and openbox on the PATH.',
  )

console.log(`\n${tests.passed} passed, ${tests.failed} failed`)
process.exit(tests.failed ? 1 : 0)
