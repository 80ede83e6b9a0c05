// `node scripts/makeClips.mjs` creates the local back end's sample videos. It needs ffmpeg. A video's name contains its
// length in seconds.
import { execFileSync } from 'node:child_process'
import { createRequire } from 'node:module'

const font = createRequire(import.meta.url).resolve('dejavu-fonts-ttf/ttf/DejaVuSans.ttf')
const clock = `drawtext=fontfile=${font}:text='%{pts\\:gmtime\\:0\\:%M\\\\\\:%S}':fontsize=26:fontcolor=0x2e47b0:x=w-tw-24:y=h-th-20`

/** An ffmpeg filter that colours each pixel: with the first colour where the formula is 1, the second where it is 0. */
function blend([r1, g1, b1], [r2, g2, b2], formula) {
  const channel = (name, on, off) => `${name}='${off}+(${on - off})*(${formula})'`
  return `geq=${channel('r', r1, r2)}:${channel('g', g1, g2)}:${channel('b', b1, b2)}`
}

const clips = {
  // A circle that grows for four seconds and shrinks for four.
  'breathing-60s': {
    picture: blend([136, 160, 240], [244, 246, 254], 'clip((95-45*cos(PI*T/4)-hypot(X-W/2,Y-H/2))/3,0,1)'),
    sound: '0.16*(sin(2*PI*174*t)+0.6*sin(2*PI*261*t))*(0.55-0.45*cos(PI*t/4))',
  },
  // A quiet sea under a pale sky.
  'waves-90s': {
    picture: blend(
      [120, 196, 214],
      [253, 243, 221],
      '0.5*clip((Y-190-14*sin(X/70+T/2))/3,0,1)+0.5*clip((Y-250-18*sin(X/95-T/3))/3,0,1)',
    ),
    sound: '0.14*(sin(2*PI*147*t)+0.5*sin(2*PI*220*t+sin(t)))*(0.6+0.4*sin(2*PI*t/10))',
  },
}

for (const [name, { picture, sound }] of Object.entries(clips)) {
  const [, seconds] = /-(\d+)s$/.exec(name)
  const input = (filter) => ['-f', 'lavfi', '-t', seconds, '-i', filter]
  execFileSync(
    'ffmpeg',
    [
      ...['-y', '-loglevel', 'error'],
      ...input(`color=s=640x360:r=10,format=gbrp,${picture},${clock},format=yuv420p`),
      ...input(`aevalsrc='${sound}':s=48000`),
      ...['-c:v', 'libvpx-vp9', '-crf', '40', '-b:v', '0', '-g', '50', '-row-mt', '1'],
      ...['-c:a', 'libopus', '-b:a', '20k'],
      `backend/media/player/clips/${name}.webm`,
    ],
    { stdio: 'inherit' },
  )
}
