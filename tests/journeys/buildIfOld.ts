import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'

const sources = [
  'src',
  'backend',
  'vite',
  'public',
  'vite.config.ts',
  'package-lock.json',
  'cordova/config.xml',
]
const pages = readdirSync('.').filter((file) => file.endsWith('.html'))
const builds = ['dist/mobile/index.html', 'dist/website/index.html', 'dist/server/server.js']

/**
 * The end-to-end tests use the builds in `dist`. If a source file is newer than these, everything is built again. One test
 * also needs the Cordova project for Android.
 */
export default function buildIfOld(): void {
  const oldestBuild = Math.min(...builds.map(changedAt))
  if ([...sources, ...pages].flatMap(filesIn).some((file) => changedAt(file) > oldestBuild)) run('build')
  if (!existsSync('cordova/platforms/android')) run('phone')
}

const run = (command: string) =>
  execFileSync(process.execPath, ['scripts/run.mjs', command], { stdio: 'inherit' })

const changedAt = (file: string) => (existsSync(file) ? statSync(file).mtimeMs : 0)

const filesIn = (path: string) =>
  statSync(path).isFile()
    ? path
    : readdirSync(path, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile())
        .map(({ parentPath, name }) => join(parentPath, name))
