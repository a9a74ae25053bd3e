import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './run.mjs'

// The shell comes first: without the browser's own toolbars, a window opens in half the time.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
]
const packages = ['chromium-headless-shell', 'fonts-noto-cjk', 'fonts-noto-color-emoji']

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

const findProgram = (...programs) =>
  programs
    .flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name)))
    .find(isProgram)

/** The path of Chromium, which is installed first where the system allows it. */
export function findBrowser() {
  const present = process.env.CHROMIUM_PATH ?? findProgram(...names)
  if (present || process.getuid?.() !== 0 || !findProgram('apt-get')) return present
  const quietly = {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }
  console.log('Installing Chromium …')
  run('apt-get', ['update', '-qq'], quietly)
  run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...packages], quietly)
  return findProgram(...names)
}
