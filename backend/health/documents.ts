import type { ProfileDocument } from '@/types/practice'
import { meetingsOf } from '../appointments/records'
import { dropFile, storeFile } from '../files/store'
import type { Person } from '../people/person'
import { demoAccount, personById } from '../people/records'
import { remember, type State } from '../server/state'
import { seededDocuments } from './seed'

/** A document in somebody's profile. Its id is also the id of the stored file. */
export interface KeptDocument extends ProfileDocument {
  ownerId: number
  /** The document belongs to a specialist's public profile, not to a client's health data. */
  isPublic?: boolean
}

export const profileDocumentsIn = remember(
  (state): Set<KeptDocument> =>
    new Set(
      seededDocuments.map(({ account, file: [fileName, text], ...document }) => {
        const ownerId = demoAccount(state, account).id
        const { id } = storeFile(state, new File([text], fileName, { type: 'text/plain' }), [ownerId])
        return { ...document, id, ownerId, fileName }
      }),
    ),
)

export const documentsOwnedBy = (state: State, personId: number) =>
  [...profileDocumentsIn(state)].filter(({ ownerId }) => ownerId === personId)

export function removeDocument(state: State, document: KeptDocument): void {
  profileDocumentsIn(state).delete(document)
  dropFile(state, document.id)
}

/**
 * Returns the id of the document's owner if the reader may open the document. Anybody may open the documents in a
 * specialist's public profile, unless the profile is still a draft. A client shares a private document with certain
 * professions, such as psychologists. Of these, only specialists whom the client has booked may open it.
 */
export function sharerOf(state: State, fileId: number, reader: Person): number | undefined {
  const document = [...profileDocumentsIn(state)].find(({ id }) => id === fileId)
  if (!document) return

  const { ownerId, isPublic, sharedWith } = document
  const isInDomain = !!sharedWith && sharedWith.split(',').some((code) => code === reader.practice?.domain)
  const mayOpen = isPublic
    ? personById(state, ownerId).practice
    : isInDomain && hasBooked(state, ownerId, reader)
  return mayOpen ? ownerId : undefined
}

/** Whether the client has ever booked an appointment with the specialist, and not only been offered one. */
const hasBooked = (state: State, clientId: number, specialist: Person) =>
  meetingsOf(state, specialist.id).some(({ audit }) =>
    audit.some(({ status, by }) => status === 'BOOKED' && by === clientId),
  )
