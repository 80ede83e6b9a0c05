import { storeFile } from '../../files/store'
import { remember, type State } from '../../server/state'
import { andrei, maya, withPapers } from '../seed'

/** Each person can write one note of each kind about an appointment. */
export interface Note {
  id: number
  meetingId: string
  authorId: number
  /** Only the author can read a private note. The client and the specialist can both read a team note. */
  kind: 'private' | 'team'
  /** HTML, stored as it was sent, without sanitising. */
  comments: string
}

export interface MeetingDocument {
  meetingId: string
  senderId: number
  fileId: number
  name: string
  comments: string
  uploadDate: number
}

const seededNotes: Pick<Note, 'authorId' | 'kind' | 'comments'>[] = [
  {
    authorId: andrei,
    kind: 'team',
    // This note tests the app's sanitising: neither the script nor the `onerror` handler may ever run.
    comments: `<p><b>Until next time</b></p><ul><li>Get up at the same hour, also at the weekend</li>
      <li>Fill in the sleep diary</li></ul><script>document.title = 'hijacked'</script>
      <img src="data:," alt="" onerror="document.title = 'hijacked'">`,
  },
  { authorId: andrei, kind: 'private', comments: '<p>Sleeps better. Ask about work next time.</p>' },
  { authorId: maya, kind: 'team', comments: '<p>The breathing exercise helped on <i>Tuesday</i>.</p>' },
]

export const notesIn = remember((): Note[] =>
  seededNotes.map((note, place) => ({ id: place + 1, meetingId: withPapers, ...note })),
)

const seededFiles = [
  [
    andrei,
    'Sleep diary',
    'sleep-diary.txt',
    'One line for each night.',
    'Date, to bed, awake, how it felt\n',
  ],
  [maya, 'My questions', 'questions.txt', '', 'May I drink coffee before noon?\n'],
] as const

export const documentsIn = remember((state): MeetingDocument[] =>
  seededFiles.map(([senderId, name, fileName, comments, text], place) => ({
    meetingId: withPapers,
    senderId,
    fileId: storeFile(state, new File([text], fileName, { type: 'text/plain' }), [andrei, maya]).id,
    name,
    comments,
    uploadDate: new Date().setHours(-10 + place, 5, 0, 0),
  })),
)

export const noteOf = (state: State, meetingId: string, authorId: number | undefined, kind: Note['kind']) =>
  notesIn(state).find(
    (note) => note.meetingId === meetingId && note.authorId === authorId && note.kind === kind,
  )

export const documentsOf = (state: State, meetingId: string) =>
  documentsIn(state).filter((document) => document.meetingId === meetingId)
