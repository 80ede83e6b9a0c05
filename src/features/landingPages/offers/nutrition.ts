/*
 * Holds the address of a nutritionist's profile and the questions about the nutrition package.
 * Each entry is a pair with the question first, but its type is just an array of strings, so the
 * compiler notices neither a missing answer nor a swapped pair. The three sessions appear in
 * several answers, which must change together.
 */
import { websitePage } from '../kit/links'

/**
 * The fragment must stay at the end, since a query added after `#` would become part of it.
 */
export const nutritionistProfile = websitePage('/a/amelie-rousseau#overview')

/** Frequent questions about the nutrition package, each with its answer. */
export const questions = [
  [
    'Cum funcționează pachetul?',
    'Pachetul este valabil trei luni. Ședințele au loc prin apel video, iar între ele vorbești cu nutriționistul prin chat, pe platformă.',
  ],
  ['Cât durează activarea după cumpărare?', 'Cel mult 48 de ore. Te anunțăm prin e-mail și în contul tău.'],
  [
    'Cât durează ședințele?',
    'Prima consultație durează 60 de minute, reevaluarea 30, iar consultația de stabilire a obiectivelor 45.',
  ],
  [
    'Când au loc ședințele?',
    'Stabilești prima dată împreună cu nutriționistul, prin chat. Pe următoarele le alegeți la sfârșitul fiecărei întâlniri.',
  ],
  [
    'Ce fel de ședințe sunt incluse?',
    'Trei ședințe video individuale: consultația inițială, reevaluarea și stabilirea obiectivelor pe termen lung.',
  ],
  [
    'Ce se întâmplă dacă nu sunt mulțumit?',
    'Scrie-ne. Căutăm împreună o soluție: alt nutriționist sau banii înapoi pentru ședințele care nu au avut loc.',
  ],
]
