/*
 * Sample data for two video series in English and Romanian, an array of plain `SeriesSeed` objects
 * with no logic of its own. The publication dates follow from `start`, `rhythm` and an episode's
 * place in its list, so moving or inserting an episode changes the dates of those after it. Each
 * recording's name carries its length, which `streamOf` reads out: "waves-90s.webm" lasts 90
 * seconds. Several episodes share one recording, so neither the picture nor the length says
 * anything about an episode's topic.
 */
import type { SeriesSeed } from './series'

/**
 * Episodes stand from oldest to newest. In "workshops", the first appeared 121 days ago and the
 * others follow every 25 days, so the five are 121, 96, 71, 46 and 21 days old. "good-to-know"
 * gives 96, 63 and 30. A sixth workshop would come out at -4 days, and a fourth interview at -3,
 * both in the future, so raise `start` when you append one. Guests given as strings must be slugs
 * of specialists' profiles. Summaries are HTML, while `text` is plain: its `\n` separates two
 * paragraphs in "a-calmer-breath".
 */
export const videos: SeriesSeed[] = [
  {
    type: 'WATCH',
    slug: 'workshops',
    title: { en: 'Join in', ro: 'Participați' },
    kind: 'WORKSHOP',
    start: 121,
    rhythm: 25,
    episodes: [
      {
        slug: 'your-first-budget',
        title: { en: 'Your first budget', ro: 'Primul dumneavoastră buget' },
        summary: {
          en: '<p>Four envelopes and a pencil. You need no spreadsheet.</p>',
          ro: '<p>Patru plicuri și un creion. Nu aveți nevoie de tabele.</p>',
        },
        recording: 'waves-90s.webm',
        guests: ['radu-cernat'],
        about: 'chart',
      },
      {
        slug: 'listening-without-fixing',
        title: { en: 'Listening without fixing', ro: 'Să ascultați fără să reparați' },
        summary: {
          en: '<p>Two family therapists practise on each other, and let you watch.</p>',
          ro: '<p>Două terapeute de familie exersează una cu alta și vă lasă să priviți.</p>',
        },
        recording: 'waves-90s.webm',
        guests: ['anca-turcanu', 'ruxandra-ionascu'],
        about: 'heart',
      },
      {
        slug: 'stretch-at-your-desk',
        title: { en: 'Stretch at your desk', ro: 'Întinderi la birou' },
        summary: {
          en: '<p>Neck, shoulders, wrists: one minute, and nobody notices.</p>',
          ro: '<p>Gât, umeri, încheieturi: un minut, și nu observă nimeni.</p>',
        },
        recording: 'breathing-60s.webm',
        guests: ['kofi-mensah'],
        about: 'clock',
      },
      {
        slug: 'cook-once-eat-three-times',
        title: { en: 'Cook once, eat three times', ro: 'Gătiți o dată, mâncați de trei ori' },
        summary: {
          en: '<p>A pot of lentils for the days on which everything is too much.</p>',
          ro: '<p>O oală de linte pentru zilele în care totul e prea mult.</p>',
        },
        recording: 'waves-90s.webm',
        guests: ['amelie-rousseau'],
        about: 'bowl',
      },
      {
        slug: 'a-calmer-breath',
        title: { en: 'A calmer breath', ro: 'O respirație mai calmă' },
        summary: {
          en: '<p>Breathe with the circle. It is slower than you think, and that is the point.</p>',
          ro: '<p>Respirați odată cu cercul. E mai lent decât credeți, și tocmai asta e ideea.</p>',
        },
        text: {
          en: 'Sit so that your back can rest. Let the air in as the circle grows, and out as it shrinks.\nIf you get dizzy, breathe as you like and only watch.',
          ro: 'Așezați-vă astfel încât spatele să se odihnească. Inspirați când cercul crește și expirați când scade.\nDacă amețiți, respirați cum vă vine și doar priviți.',
        },
        recording: 'breathing-60s.webm',
        guests: ['jonas-bergstrom'],
        about: 'leaf',
      },
    ],
  },
  {
    type: 'WATCH',
    slug: 'good-to-know',
    title: { en: 'Good to know', ro: 'Bine de știut' },
    kind: 'INTERVIEW',
    start: 96,
    rhythm: 33,
    episodes: [
      {
        slug: 'psychologist-or-psychiatrist',
        title: { en: 'Psychologist or psychiatrist?', ro: 'Psiholog sau psihiatru?' },
        summary: {
          en: '<p>Who talks, who prescribes, and why you can’t choose wrongly.</p>',
          ro: '<p>Cine vorbește, cine prescrie și de ce nu puteți alege greșit.</p>',
        },
        recording: 'breathing-60s.webm',
        guests: ['andrei-munteanu'],
        about: 'stethoscope',
      },
      {
        slug: 'what-stays-in-the-room',
        title: { en: 'What stays in the room', ro: 'Ce rămâne în cabinet' },
        summary: {
          en: '<p>What a therapist may tell others: almost nothing.</p>',
          ro: '<p>Ce poate spune un terapeut altora: aproape nimic.</p>',
        },
        recording: 'waves-90s.webm',
        guests: ['elena-voicu'],
        about: 'shield',
      },
      {
        slug: 'a-video-session-from-home',
        title: { en: 'A video session from home', ro: 'O ședință video de acasă' },
        summary: {
          en: '<p>A door that closes, a charger, a glass of water. You are ready.</p>',
          ro: '<p>O ușă care se închide, un încărcător, un pahar cu apă. Sunteți gata.</p>',
        },
        recording: 'waves-90s.webm',
        about: 'laptop',
      },
    ],
  },
]
