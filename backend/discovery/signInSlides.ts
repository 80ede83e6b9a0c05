/*
 * Lists specialists for the slides and draws their pictures. The paths in the list lead to the
 * second route once `/public-assets/` stands before them. Both routes depend on `lookOf`, so the
 * list offers just those specialists whose picture can be drawn.
 */
import { portrait } from '../files/portrait'
import { pictureReply } from '../files/replies'
import { lookOf } from '../people/person'
import { findSpecialist, specialistsIn } from '../people/records'
import { routes } from '../server/routes'

/** The specialists in the slides beside the sign-in form. */
export const signInSlideRoutes = routes()

signInSlideRoutes.get('/rest/v2/public/specialists', (c) => {
  // Filtering comes before the cut, so specialists without a look take no places from the others.
  const drawn = specialistsIn(c).filter(lookOf)
  // Heading and description are JSON texts inside the JSON answer, so the reader has to parse them
  // once more.
  return c.json(
    drawn.slice(0, Number(c.req.query('qty') ?? 8)).map((specialist) => ({
      id: specialist.id,
      firstName: specialist.firstName,
      lastName: specialist.lastName,
      photo: `specialists/${specialist.id}/photo`,
      avatar: `specialists/${specialist.id}/avatar`,
      heading: JSON.stringify({ en: specialist.practice.profession }),
      description: JSON.stringify({ en: specialist.practice.profession }),
      backgroundColor: lookOf(specialist)?.background ?? '#dfe9e4',
    })),
  )
})

// The wider frame for "photo" replaces the exact `viewBox` text in the portrait. If `portrait`
// wrote it differently, nothing would be replaced and the space around the person would be lost.
signInSlideRoutes.get('/public-assets/specialists/:userID/:size', (c) => {
  const { userID, size } = c.req.param()
  const specialist = findSpecialist(c, 'id', userID)
  const look = specialist && lookOf(specialist)
  if (!look) return c.notFound()
  // The size "photo" is a portrait for a slide, without a background and with space around the person.
  const picture =
    size === 'photo'
      ? portrait({ ...look, background: 'none' }).replace('"0 0 200 200"', '"-65 -115 330 315"')
      : portrait(look)
  return pictureReply(picture)
})
