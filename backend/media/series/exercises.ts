import type { SeriesSeed } from './series'

/** Sample series of exercises, including one without episodes. */
export const exercises: SeriesSeed[] = [
  {
    type: 'SELF-HELP',
    slug: 'calm-down',
    title: { en: 'When it gets too much', ro: 'Când e prea mult' },
    description: {
      en: '<p>For the next five minutes. You can do <strong>all of them</strong> standing in a queue.</p>',
      ro: '<p>Pentru următoarele cinci minute. Le puteți face <strong>pe toate</strong> stând la coadă.</p>',
    },
    start: 88,
    rhythm: 15,
    episodes: [
      {
        slug: 'five-things-around-you',
        title: { en: 'Five things around you', ro: 'Cinci lucruri din jur' },
        summary: {
          en: '<p>Your thoughts are somewhere else. Your senses are here.</p>',
          ro: '<p>Gândurile sunt în altă parte. Simțurile sunt aici.</p>',
        },
        text: {
          en: 'Name five things that you see.\nTouch four, and notice whether they are warm or cold.\nListen for three sounds.\nFind two smells, and one taste.',
          ro: 'Numiți cinci lucruri pe care le vedeți.\nAtingeți patru și observați dacă sunt calde sau reci.\nAscultați trei sunete.\nGăsiți două mirosuri și un gust.',
        },
        recording: 'tones-240s.wav',
        about: 'star',
      },
      {
        slug: 'the-long-exhale',
        title: { en: 'The long exhale', ro: 'Expirația lungă' },
        summary: {
          en: '<p>Breathing out for longer tells the body that nothing is chasing it.</p>',
          ro: '<p>O expirație mai lungă îi spune corpului că nu-l urmărește nimic.</p>',
        },
        text: {
          en: 'Breathe in through the nose, and count to four.\nBreathe out as through a straw, and count to six.\nDo it ten times. Losing count doesn’t matter.',
          ro: 'Inspirați pe nas și numărați până la patru.\nExpirați ca printr-un pai și numărați până la șase.\nRepetați de zece ori. Nu contează dacă pierdeți șirul.',
        },
        recording: 'breathing-60s.webm',
        about: 'heart',
      },
      {
        slug: 'cold-water',
        title: { en: 'Cold water', ro: 'Apă rece' },
        summary: {
          en: '<p>For when breathing is no use: something stronger, from the tap.</p>',
          ro: '<p>Pentru când respirația nu ajută: ceva mai puternic, de la robinet.</p>',
        },
        text: {
          en: 'Hold your wrists under cold water.\nWait until you feel nothing but the cold.\nDry your hands slowly, finger by finger.',
          ro: 'Țineți încheieturile sub apă rece.\nAșteptați până simțiți doar frigul.\nUscați-vă mâinile încet, deget cu deget.',
        },
        recording: 'tones-120s.wav',
        about: 'snowflake',
      },
      {
        slug: 'a-name-for-the-feeling',
        title: { en: 'A name for the feeling', ro: 'Un nume pentru ce simțiți' },
        summary: {
          en: '<p>What has a name gets a little smaller.</p>',
          ro: '<p>Ce are un nume devine puțin mai mic.</p>',
        },
        recording: 'tones-180s.wav',
        about: 'bubble-right',
      },
      {
        slug: 'feet-on-the-floor',
        title: { en: 'Feet on the floor', ro: 'Tălpile pe podea' },
        summary: {
          en: '<p>A minute for your shoes, in the middle of a meeting.</p>',
          ro: '<p>Un minut pentru pantofi, în mijlocul unei întâlniri.</p>',
        },
        recording: 'tones-150s.wav',
        about: 'armchair',
      },
    ],
  },
  {
    type: 'SELF-HELP',
    slug: 'towards-sleep',
    title: { en: 'Towards sleep', ro: 'Spre somn' },
    description: {
      en: '<p>For the last half hour of the day, with the phone face down.</p>',
      ro: '<p>Pentru ultima jumătate de oră a zilei, cu telefonul întors.</p>',
    },
    start: 80,
    rhythm: 15,
    episodes: [
      {
        slug: 'empty-your-head',
        title: { en: 'Empty your head onto paper', ro: 'Goliți-vă mintea pe hârtie' },
        summary: {
          en: '<p>What is written down needn’t be remembered until tomorrow.</p>',
          ro: '<p>Ce e scris nu mai trebuie ținut minte până mâine.</p>',
        },
        text: {
          en: 'Take a sheet that you can throw away.\nWrite down everything that you still have to do or say, in no order.\nPut a dot beside the one thing that tomorrow begins with.\nFold the sheet, and leave it in another room.',
          ro: 'Luați o foaie pe care o puteți arunca.\nScrieți tot ce mai aveți de făcut sau de spus, fără ordine.\nPuneți un punct lângă lucrul cu care începe ziua de mâine.\nÎmpăturiți foaia și lăsați-o în altă cameră.',
        },
        recording: 'tones-300s.wav',
        about: 'clipboard',
      },
      {
        slug: 'from-toes-to-head',
        title: { en: 'From toes to head', ro: 'De la degete până la cap' },
        summary: {
          en: '<p>Tense each part of the body, and let it go.</p>',
          ro: '<p>Încordați fiecare parte a corpului, apoi eliberați-o.</p>',
        },
        recording: 'tones-480s.wav',
        guests: ['jonas-bergstrom'],
        about: 'sofa',
      },
      {
        slug: 'an-appointment-for-worries',
        title: { en: 'An appointment for worries', ro: 'O programare pentru griji' },
        summary: {
          en: '<p>They may come every day at five, for a quarter of an hour. Not at midnight.</p>',
          ro: '<p>Pot veni zilnic la ora cinci, un sfert de oră. Nu la miezul nopții.</p>',
        },
        recording: 'tones-270s.wav',
        about: 'calendar',
      },
      {
        slug: 'waves',
        title: { en: 'Waves to fall asleep to', ro: 'Valuri pentru adormit' },
        summary: {
          en: '<p>Nothing to do, nothing to learn.</p>',
          ro: '<p>Nimic de făcut, nimic de învățat.</p>',
        },
        recording: 'waves-90s.webm',
        about: 'leaf',
      },
    ],
  },
  {
    type: 'SELF-HELP',
    slug: 'fitness-self-help',
    title: { en: 'Move a little', ro: 'Puțină mișcare' },
    description: {
      en: '<p>For bodies that sit too much. No mat, no special clothes.</p>',
      ro: '<p>Pentru corpuri care stau prea mult jos. Fără saltea, fără haine speciale.</p>',
    },
    start: 60,
    rhythm: 15,
    episodes: [
      {
        slug: 'five-minutes-for-your-back',
        title: { en: 'Five minutes for your back', ro: 'Cinci minute pentru spate' },
        summary: {
          en: '<p>Four movements beside your chair.</p>',
          ro: '<p>Patru mișcări lângă scaun.</p>',
        },
        text: {
          en: 'Stand up and put your feet as wide as your hips.\nRaise both arms slowly while you breathe in, and lower them while you breathe out.\nTurn your shoulders to the left, then to the right, as far as it feels good.\nLean on the table and let your back grow long for three breaths.',
          ro: 'Ridicați-vă și depărtați tălpile cât șoldurile.\nRidicați încet brațele când inspirați și coborâți-le când expirați.\nRotiți umerii spre stânga, apoi spre dreapta, cât vă este bine.\nSprijiniți-vă de masă și lungiți spatele timp de trei respirații.',
        },
        recording: 'tones-300s.wav',
        guests: ['kofi-mensah'],
        about: 'dumbbell',
      },
    ],
  },
  {
    type: 'SELF-HELP',
    slug: 'at-work',
    title: { en: 'At work', ro: 'La serviciu' },
    start: 0,
    rhythm: 15,
    episodes: [],
  },
]
