/*
 * Gives the sign-in page a list of specialists and draws their pictures. The list holds only
 * people with a look and no photo, and its photo and avatar paths lead to the second route, which
 * turns the same look into an SVG.
 */
import { portrait } from '../portrait'
import { routes } from '../routes'

/** The specialists who greet visitors beside the sign-in form. */
export const signInSlideRoutes = routes()

signInSlideRoutes.get('/rest/v2/public/specialists', (c) => {
  const drawn = c.var.state.specialists.filter(({ look, photo }) => look && !photo)
  // A qty that is not a number becomes NaN, which slice reads as 0, so the list comes back empty.
  return c.json(
    drawn.slice(0, Number(c.req.query('qty') ?? 8)).map((specialist) => ({
      id: specialist.userID,
      firstName: specialist.fName,
      lastName: specialist.lName,
      photo: `specialists/${specialist.userID}/photo`,
      avatar: `specialists/${specialist.userID}/avatar`,
      heading: JSON.stringify({ en: specialist.profession }),
      description: JSON.stringify({ en: specialist.profession }),
      backgroundColor: specialist.look?.background ?? '#dfe9e4',
    })),
  )
})

// For 'photo' the viewBox grows to 330 by 315 around the same centre (-65 + 165 = 100) and the
// same lower edge (-115 + 315 = 200). This works by replacing text, so it depends on portrait
// writing exactly "0 0 200 200". Any other size gets the plain portrait.
signInSlideRoutes.get('/public-assets/specialists/:userID/:size', (c) => {
  const { userID, size } = c.req.param()
  const look = c.var.state.specialists.find((specialist) => specialist.userID === Number(userID))?.look
  if (!look) return c.notFound()
  // The large one stands on the slide's own colour, with air above the head.
  const picture =
    size === 'photo'
      ? portrait({ ...look, background: 'none' }).replace('"0 0 200 200"', '"-65 -115 330 315"')
      : portrait(look)
  return c.body(picture, 200, { 'Content-Type': 'image/svg+xml' })
})
