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

// On Debian. Everywhere else the user installs them.
const mayInstall = () => process.getuid?.() === 0 && findProgram('apt-get')

function install(name, packages) {
  const quietly = {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }
  console.log(`Installing ${name} …`)
  run('apt-get', ['update', '-qq'], quietly)
  run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...packages], quietly)
}

/** The path of Chromium, which is installed first where the system allows it. */
export function findBrowser() {
  const present = process.env.CHROMIUM_PATH ?? findProgram(...names)
  if (present || !mayInstall()) return present
  install('Chromium', packages)
  return findProgram(...names)
}

// Safari's engine with its driver, a screen for it, and what gives its window the keyboard.
const webkitPrograms = ['WebKitWebDriver', 'Xvfb', 'openbox']
const webkitPackages = ['webkit2gtk-driver', 'xvfb', 'openbox', 'fonts-noto-cjk']

export const hasWebkit = () => webkitPrograms.every((program) => findProgram(program))

export function installWebkit() {
  if (!hasWebkit() && mayInstall()) install('WebKit', webkitPackages)
  return hasWebkit()
}
