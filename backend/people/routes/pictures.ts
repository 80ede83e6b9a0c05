import { croppedPicture } from '../../files/cropped'
import { portrait } from '../../files/portrait'
import { pictureReply } from '../../files/replies'
import { routes } from '../../server/routes'
import { lookOf, type Person } from '../person'
import { personOfRequest } from '../personOfRequest'
import { peopleIn } from '../records'
import { signedIn } from '../signedIn'

export const pictureRoutes = routes()

/**
 * An `img` can't send the session header, and ids are easy to guess. So a client's uploaded photo is found only by its
 * secret key. A specialist's photo is public, so it is also found by the specialist's id.
 */
function isPhotoOf({ id, practice, uploadedPhoto }: Person, name: string): boolean {
  return name === uploadedPhoto?.key || (name === String(id) && (!uploadedPhoto || !!practice))
}

pictureRoutes.get('/rest/public/call/getPhoto/:name', (c) => {
  const person = peopleIn(c).find((candidate) => isPhotoOf(candidate, c.req.param('name')))
  if (person?.uploadedPhoto) return pictureReply(person.uploadedPhoto.picture)
  const look = person && lookOf(person)
  return look ? pictureReply(portrait(look)) : c.text('There is no such photo', 404)
})

pictureRoutes.post('/rest/v2/client/uploadUserPhoto', signedIn, async (c) => {
  const person = personOfRequest(c)
  person.uploadedPhoto = { key: crypto.randomUUID(), picture: await croppedPicture(c) }
  person.photo = 'uploaded'
  return c.json(true)
})

pictureRoutes.get('/api/medical-service/signature', signedIn, (c) => {
  const { signature } = personOfRequest(c, 'forUser')
  return signature ? pictureReply(signature) : c.body(null, 204)
})

pictureRoutes.post('/api/medical-service/signature', signedIn, async (c) => {
  personOfRequest(c, 'forUser').signature = await croppedPicture(c)
  return c.json(true)
})
