import { croppedPicture } from '../../files/cropped'
import { portrait } from '../../files/portrait'
import { pictureReply } from '../../files/replies'
import { routes } from '../../server/routes'
import { lookOf } from '../person'
import { personMeant } from '../personMeant'
import { peopleIn } from '../records'
import { signedIn } from '../signedIn'

export const pictureRoutes = routes()

pictureRoutes.get('/rest/public/call/getPhoto/:userID', (c) => {
  const person = peopleIn(c).find(({ id }) => id === Number(c.req.param('userID')))
  if (person?.photo === 'uploaded') return pictureReply(person.uploadedPhoto!)
  const look = person && lookOf(person)
  return look ? pictureReply(portrait(look)) : c.body(null, 404)
})

pictureRoutes.post('/rest/v2/client/uploadUserPhoto', signedIn, async (c) => {
  Object.assign(personMeant(c), { photo: 'uploaded', uploadedPhoto: await croppedPicture(c) })
  return c.json(true)
})

pictureRoutes.get('/api/medical-service/signature', signedIn, (c) => {
  const { signature } = personMeant(c, 'forUser')
  return signature ? pictureReply(signature) : c.body(null, 204)
})

pictureRoutes.post('/api/medical-service/signature', signedIn, async (c) => {
  personMeant(c, 'forUser').signature = await croppedPicture(c)
  return c.json(true)
})
