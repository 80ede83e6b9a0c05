import { appInfo } from '@/core/build'

/**
 * Each entry is a name and the pattern that finds it in the browser's user agent. The pattern's group is the version.
 * The first match counts.
 */
type Names = [name: string, pattern: RegExp][]

const systems: Names = [
  ['iOS', /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['macOS', /Mac OS X ([\d_.]+)/],
  ['Android', /Android ?([\d.]*)/],
  ['Windows', /Windows NT ([\d.]+)/],
  ['Chrome OS', /CrOS \w+ ([\d.]+)/],
  ['Linux', /Linux/],
]

// The order matters, because the user agent of Edge also contains "Chrome" and "Safari".
const browsers: Names = [
  ['Microsoft Edge', /Edg(?:A|iOS)?\/([\d.]+)/],
  ['Opera', /OP(?:R|T|iOS)\/([\d.]+)/],
  ['Samsung Internet', /SamsungBrowser\/([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).*Safari/],
  ['WebKit', /AppleWebKit\/([\d.]+)/],
]

const manufacturers: Names = [
  ['Apple', /iPhone|iPad|iPod|Macintosh/],
  ['Samsung', /SAMSUNG|\b(?:SM|GT)-/],
  ['Google', /Pixel|Nexus/],
  ['Xiaomi', /Xiaomi|Redmi|POCO|\bMi \w/],
  ['Huawei', /HUAWEI|Huawei/],
  ['Honor', /HONOR/],
  ['Oppo', /OPPO|\bCPH\d/],
  ['OnePlus', /ONEPLUS|OnePlus/],
  ['Motorola', /\bmoto|motorola/i],
  ['Nokia', /Nokia/],
  ['Sony', /Sony|Xperia/],
]

/** Describes the device and the app. The back end gets this text with every request. */
export function buildDeviceInfo(): string {
  return [
    `OS ${find(systems)}`,
    `Browser ${find(browsers)}`,
    `Manufacturer ${find(manufacturers)}`,
    `Product ${appInfo.name} ${appInfo.version}`,
  ].join(' / ')
}

function find(names: Names): string {
  for (const [name, pattern] of names) {
    const [found, version] = pattern.exec(window.navigator.userAgent) ?? []
    if (found) return [name, version?.replaceAll('_', '.')].filter(Boolean).join(' ')
  }
  return 'unknown'
}
