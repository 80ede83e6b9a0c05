/*
 * Provides the health record and the documents with which a backend starts. `seededRecords` builds
 * the record for the demo client alone, and other clients get an empty one from `healthOf` when it
 * is first needed. The documents name their owner by the word for a demo account, which is turned
 * into an id when they are stored.
 */
import { demoAccount } from '../people/records'
import type { State } from '../server/state'
import { fromToday, minute } from '../server/time'
import type { HealthRecord } from './healthRecord'

/**
 * Takes months from 1 to 12, while `Date` counts them from 0. So `day(2023, 10, 2)` is midnight on
 * 2 October 2023 in local time, in milliseconds.
 */
const day = (year: number, month: number, date: number) => new Date(year, month - 1, date).getTime()

/**
 * The newest note must come first, because the journal keeps this order and isn't sorted later.
 * The texts are partly plain and partly HTML, so that both kinds can be tried out.
 */
const notes: [daysAgo: number, text: string][] = [
  [1, 'Slept seven hours in one piece. I had forgotten how a morning can feel.'],
  [
    3,
    `<div>The meeting that I had been dreading all week took twenty minutes, and nobody was angry. On the tram home I
    tried to remember what exactly I had been afraid of, and couldn’t.</div><div><br></div><div>Andrei says to write
    the forecast down beforehand and compare it afterwards. So: I expected 9 out of 10. It was a 3.</div>`,
  ],
  [
    6,
    `<div><b>What helps</b> </div><ul><li>A walk <i>before</i> the first e-mail </li><li>No coffee after noon </li>
    <li>Calling Elin, <u>even when I don’t feel like it</u></li></ul>`,
  ],
  [9, 'Not a good day. That’s all.'],
  [
    14,
    // This note tests the app's sanitising: neither the script nor the `onerror` handler may ever run.
    `<p>Copied from a web page: breathe in for four, hold for four, breathe out for six.</p>
    <script>document.title = 'hijacked'</script><img src="data:," alt="" onerror="document.title = 'hijacked'">`,
  ],
  [21, 'First entry. I don’t know what to write yet, and maybe that is fine.'],
]

/**
 * Builds new objects on each call. The routes change a record in place, so a shared one would
 * carry changes over into the next state.
 */
export function seededRecords(state: State): Map<number, HealthRecord> {
  // Ids are written by hand and stay below those from `newId`, which start at 101. The affections
  // and treatments have 1 to 4, and the six notes count down from 10 to 5, so a seventh note would
  // get 4 as well. Each note's time is also shifted by seven minutes per place, which makes 14
  // minutes for the third.
  const maya: HealthRecord = {
    habits: { smoker: 'NEVER', alcohol: 'OCCASIONAL', relationship: 'PARTNER' },
    links: {
      facebookLink: 'https://social.example/maya.lindqvist',
      linkedInLink: 'https://work.example/in/maya-lindqvist',
      twitterLink: 'https://posts.example/mayalq',
    },
    affections: [
      {
        id: 1,
        diagnostic: 'Insomnia',
        debuteDate: day(2023, 10, 2),
        comment: 'Worse before deadlines. I wake at about four.',
      },
      { id: 2, diagnostic: 'Iron deficiency', debuteDate: day(2021, 3, 15), endDate: day(2021, 11, 30) },
    ],
    treatments: [
      { id: 3, medication: 'Melatonin', doze: '2 mg, in the evening', startDate: day(2024, 1, 8) },
      {
        id: 4,
        medication: 'Ferrous sulphate',
        doze: '80 mg a day',
        startDate: day(2021, 3, 20),
        endDate: day(2021, 9, 20),
        comment: 'With breakfast.',
      },
    ],
    journal: notes.map(([days, text], place) => ({
      id: 10 - place,
      date: fromToday(-days, 21) + 7 * place * minute,
      text,
    })),
    settings: { shortBeforeStartSMS: true },
  }
  // The key is the account's id, because `healthOf` looks records up by that.
  return new Map([[demoAccount(state, 'client').id, maya]])
}

/** Sample documents. `file` holds the name of the file and its text. */
export const seededDocuments = [
  {
    account: 'client',
    name: 'Blood test',
    file: ['blood-test.txt', 'Haemoglobin 13.4 g/dl\nFerritin 48 ng/ml\nTSH 1.9 mIU/l\n'],
    comments: 'From the yearly check-up.',
    sharedWith: 'PSIHO,MEDICAL',
  },
  {
    account: 'client',
    name: 'Letter to myself',
    file: ['letter.txt', 'Dear Maya, open this on a bad day.\n'],
    comments: '',
    sharedWith: '',
  },
  {
    account: 'specialist',
    name: 'Certificate in cognitive behavioural therapy',
    file: ['certificate.txt', 'Andrei Munteanu has completed the training.\n'],
    comments: 'Four years of training and supervision.',
    isPublic: true,
  },
] as const
