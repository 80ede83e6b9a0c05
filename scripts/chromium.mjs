import { spawnSync } from 'node:child_process'

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
]
const windowless = 'chromium-headless-shell'

/** Returns the path of Chromium: the one in the environment variable CHROMIUM, or else that of an installed browser. */
export function findChromium({ install = false } = {}) {
  const find = () => process.env.CHROMIUM || names.map(which).find(Boolean)
  const found = find()
  if (found) return found
  if (install && process.getuid?.() === 0 && which('apt-get')) {
    console.log('Installing Chromium …')
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit', env })
    // Some systems don't have the second package. If one command installed both, the first would then be missing, too.
    for (const name of ['chromium', windowless])
      spawnSync('apt-get', ['install', '-y', '-qq', name], { stdio: ['ignore', 'ignore', 'inherit'], env })
    const installed = find()
    if (installed) return installed
  }
  console.error('The browser journeys need Chromium: install it, or name its path in CHROMIUM.')
  process.exit(1)
}

/** Returns the headless Chromium if it is installed. It is faster, but has no camera and can't open documents. */
export function findWindowlessChromium() {
  return process.env.CHROMIUM || which(windowless) || findChromium()
}

function which(name) {
  const { status, stdout } = spawnSync('sh', ['-c', `command -v "${name}"`], { encoding: 'utf8' })
  return status === 0 ? stdout.trim() : undefined
}
