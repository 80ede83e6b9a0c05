// Runs `npm start`, `npm run dev`, `npm run build`, `npm run phone`, `npm test` and `npm run measure`. Each first
// installs missing packages, so that a fresh clone needs nothing but Node.
import { spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { cpSync, existsSync, readFileSync, rmSync, statSync } from 'node:fs'
import net from 'node:net'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'
import { findChromium } from './chromium.mjs'

process.chdir(dirname(dirname(fileURLToPath(import.meta.url))))

const commands = { start, dev, build, phone, test, measure }
const command = commands[process.argv[2]]
if (!command) {
  console.error(`Usage: node scripts/run.mjs ${Object.keys(commands).join(' | ')}`)
  process.exit(2)
}
installPackages()
await command()

async function start() {
  // This comes before the build, which replaces the files of a server that already runs in this folder.
  await checkPort()
  await build()
  const { preview } = await import('vite')
  announce(await preview({ preview: { port: port(), strictPort: true } }))
}

async function dev() {
  await checkPort()
  const { createServer } = await import('vite')
  const server = await createServer({ server: { port: port(), strictPort: true } })
  announce(await server.listen())
}

/** Builds the phone app, the public website, and the server that renders the website's pages. */
async function build() {
  await together([
    { name: 'build:one', env: { BUILD_KIND: 'mobile' } },
    { name: 'build:one', env: { BUILD_KIND: 'website' } },
    { name: 'build:server', env: { BUILD_KIND: 'website' } },
  ])
}

/** Builds the phone app, and prepares the Cordova project that packs it. */
async function phone() {
  await together([{ name: 'build:one', env: { BUILD_KIND: 'mobile' } }])
  prepareCordova()
  const { loadEnv } = await import('vite')
  const settings = loadEnv('production', '.')
  const backEnd = `VITE_${(settings.VITE_ENVIRONMENT || 'production').toUpperCase()}_APP`
  if (!settings[backEnd])
    console.log(`${backEnd} isn't set: this app will look for its back end on the phone itself.`)
}

async function test() {
  findChromium({ install: true })
  await together([{ name: 'typecheck' }, { name: 'lint' }, { name: 'unit' }])
  await build()
  prepareCordova()
  await runScript('e2e')
}

async function measure() {
  await build()
  const { measureStarts } = await import('./measure/index.mjs')
  await measureStarts(Number(process.argv[3] ?? 30))
}

/** Copies the built phone app into the folder `cordova`, and adds the phone's platform and the plugins there. */
function prepareCordova() {
  const platform = process.env.APP_PLATFORM ?? 'android'
  installPackages('cordova')
  // Cordova reads the plugins and their settings only when it adds a platform. It never removes what `config.xml` has
  // added, and gives a second platform the plugins of the first.
  const changedAt = (name) => statSync(`cordova/${name}`, { throwIfNoEntry: false })?.mtimeMs ?? 0
  const sources = [
    'config.xml',
    'package.json',
    'package-lock.json',
    'orvia-android/plugin.xml',
    'orvia-android/src/PagePaths.java',
  ]
  if (Math.max(...sources.map(changedAt)) > changedAt(`platforms/${platform}`))
    for (const name of ['platforms', 'plugins']) rmSync(`cordova/${name}`, { recursive: true, force: true })

  rmSync('cordova/www', { recursive: true, force: true })
  cpSync('dist/mobile', 'cordova/www', { recursive: true })
  execute('npx', ['cordova', 'prepare', platform, '--silent'], 'cordova')
  console.log(`✓ cordova prepare ${platform}`)
}

function installPackages(folder = '.') {
  if (hasPackages(folder)) return
  console.log('Installing packages …')
  execute('npm', ['ci'], folder)
}

function hasPackages(folder) {
  const packages = (file) => JSON.parse(readFileSync(`${folder}/${file}`, 'utf8')).packages
  if (!existsSync(`${folder}/node_modules/.package-lock.json`)) return false
  const installed = packages('node_modules/.package-lock.json')
  return Object.entries(packages('package-lock.json')).every(
    // `package-lock.json` also lists the project itself, with an empty path. Optional packages may be missing.
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  )
}

function port() {
  return Number(process.env.PORT ?? 8080)
}

async function checkPort() {
  const server = net.createServer()
  try {
    await once(server.listen(port(), 'localhost'), 'listening')
  } catch {
    console.error(`Port ${port()} isn't available. Set PORT to choose another one.`)
    process.exit(1)
  }
  await once(server.close(), 'close')
}

function announce(server) {
  const address = server.resolvedUrls.local[0].replace(/\/$/, '')
  const { describeSites, describeDemo } = server.config
  console.log(`\n${describeSites(address)}\n\n${describeDemo(address)}`)
}

function execute(program, args, folder) {
  const { status } = spawnSync(program, args, {
    cwd: folder,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) process.exit(status ?? 1)
}

/** Runs npm scripts in parallel. Each script's output is printed when the script ends, so that outputs don't mix. */
async function together(runs) {
  const results = await Promise.allSettled(
    runs.map(({ name, env }) => runScript(name, env, { quietUntilDone: true })),
  )
  if (results.some((result) => result.status === 'rejected')) process.exit(1)
}

function runScript(name, env = {}, { quietUntilDone = false } = {}) {
  return new Promise((resolve, reject) => {
    const started = Date.now()
    const child = spawn('npm', ['run', '--silent', name], {
      env: { ...process.env, ...env },
      stdio: quietUntilDone ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      shell: process.platform === 'win32',
    })
    const output = []
    child.stdout?.on('data', (chunk) => output.push(chunk))
    child.stderr?.on('data', (chunk) => output.push(chunk))
    child.on('close', (status) => {
      process.stdout.write(Buffer.concat(output))
      const label = [name, env.BUILD_KIND].filter(Boolean).join(' ')
      console.log(`${status === 0 ? '✓' : '✗'} ${label} (${Math.round((Date.now() - started) / 1000)} s)`)
      if (status === 0) return resolve()
      if (!quietUntilDone) process.exit(status ?? 1)
      reject(new Error(`${name} failed`))
    })
  })
}
