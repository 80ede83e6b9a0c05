/*
 * Tests what users do with their own profile: fill in personal and invoice details, verify a phone
 * number, change the photo, and ask for validation again. Each test starts with `openProfile`,
 * which waits for the home page before it moves on. Reloads tell what the server has stored from
 * what the page merely shows. For the photo, a picture is drawn whose colours depend on the
 * position, so a few pixels reveal how it was cropped and turned.
 */
import type { Locator, Page } from '@playwright/test'
import { pickBirthday } from './signUpSteps'
import { expect, failNext, logIn, sentCodes, test } from './support'

// Playwright's `tap` fails in a context without touch.
test.use({ hasTouch: true })

async function openProfile(page: Page, account: string, area = 'customer') {
  await logIn(page, account)
  await page.waitForURL(`/${area}`)
  await page.goto(`/${area}/my-health`)
  await page.getByText('View information').click()
}

test('a new client fills in the personal details, verifies a phone number and copies the details for invoices', async ({
  page,
}) => {
  // The attribute may be on the input itself or on an element around it, so both are covered.
  const field = (id: string) => page.locator(`input[data-tst="${id}"], [data-tst="${id}"] input`)
  const save = () => page.getByTestId('SAVE_PAGE').click()
  // The fields are filled in the order written here. The region comes before its city, and the
  // country before the state and the city, so a list that depends on an earlier choice has it.
  const chosen = {
    USER_TIMEZONE_COUNTRY: 'Europe',
    USER_TIMEZONE_CITY: 'Oslo',
    USER_COUNTRY: 'Romania',
    USER_STATE: 'București',
    USER_CITY: 'Sector 3',
    USER_GENDER: 'Male',
  }
  const typed = {
    USER_NAME: 'Ossi',
    USER_ADDRESS: 'Strada Mare 1',
    USER_ZIP: '030011',
    USER_PHONE_NUMBER: '0722123456',
  }

  await openProfile(page, 'nothing')
  await page.getByTestId('PERSONAL').click()
  for (const [id, name] of Object.entries(chosen)) {
    await field(id).fill(name)
    // The typed text alone isn't the choice; the option must be clicked. The exact name matters,
    // since "Male" is also a part of "Female".
    await page.getByRole('option', { name, exact: true }).click()
  }
  for (const [id, text] of Object.entries(typed)) await field(id).fill(text)
  await pickBirthday(page)

  // The first attempt is answered with a request to validate the phone number. Only the one after
  // the code succeeds.
  await save()
  await expect(page.getByText('Please validate your phone number!')).toBeVisible()
  await page.getByRole('button', { name: 'Validate phone number' }).click()
  await expect(page.getByLabel('SMS code')).toBeVisible()
  // The codes are read once, without retries, so the field for the code must have appeared before.
  await page.getByLabel('SMS code').fill((await sentCodes(page))[0]!)
  await page.getByRole('button', { name: 'OK', exact: true }).click()
  await save()
  await expect(page.getByText('Information saved successfully!')).toBeVisible()

  await page.reload()
  for (const [id, text] of Object.entries({ ...chosen, ...typed })) await expect(field(id)).toHaveValue(text)

  await page.getByTestId('BREADCRUMB_MY_PROFILE').click()
  await page.getByTestId('BILLING_INFO').click()
  await page.getByText('Get data from my profile').click()
  // Waits for the copied data, so that it is there when the form is saved.
  await expect(page.getByLabel('First Name')).toHaveValue('Ossi')
  await save()
  await expect(page.getByText('Information saved successfully!')).toBeVisible()

  // This is what the keyboard leaves of the screen when the phone is on its side.
  await page.setViewportSize({ width: 844, height: 200 })
  await page.reload()
  await expect(page.getByLabel('Address *')).toHaveValue('Strada Mare 1')
  await page.getByLabel('Address *').focus()
  await expect(page.getByLabel('Address *')).toBeInViewport()
})

/** Creates a photo of twelve megapixels. It is stored in landscape format, with the EXIF tag that turns it upright. */
async function phonePhoto(page: Page) {
  const address = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 })
    const pen = canvas.getContext('2d')!
    for (let x = 0; x < 4000; x += 50)
      for (let y = 0; y < 3000; y += 50) {
        // Red grows with x and green with y, both from 0 to almost 250: the square at x = 2000 and
        // y = 1500 gets 125 for each.
        pen.fillStyle = `rgb(${x / 16} ${y / 12} 0)`
        pen.fillRect(x, y, 50, 50)
      }
    return canvas.toDataURL('image/jpeg')
  })
  const jpeg = Buffer.from(address.split(',')[1]!, 'base64')
  const turned = Buffer.from(
    'ffe100224578696600004d4d002a00000008000101120003000000010006000000000000',
    'hex',
  )
  // A JPEG begins with a marker of two bytes. The EXIF segment goes directly behind it, and the
  // rest follows unchanged.
  const buffer = Buffer.concat([jpeg.subarray(0, 2), turned, jpeg.subarray(2)])
  return { name: 'me.jpg', mimeType: 'image/jpeg', buffer }
}

/**
 * Returns the red and green values in the picture's four quarters. In the upright photo, red increases downwards and
 * green to the left.
 */
const coloursOf = (picture: Locator) =>
  picture.evaluate(async (image: HTMLImageElement) => {
    // Drawing an image that isn't decoded yet could leave the canvas empty.
    await image.decode()
    const pen = new OffscreenCanvas(100, 100).getContext('2d')!
    // The picture is scaled to 100 by 100, so 25 and 75 are the middles of its quarters whatever
    // its size. The result has eight numbers, red and green for top left, top right, bottom left
    // and bottom right.
    pen.drawImage(image, 0, 0, 100, 100)
    return [25, 75].flatMap((y) =>
      [25, 75].flatMap((x) => [...pen.getImageData(x, y, 1, 1).data.slice(0, 2)]),
    )
  })

/** Drags slowly. After a quick gesture the page would keep scrolling, and the next tap would only stop that. */
async function dragUp(page: Page) {
  const finger = await page.context().newCDPSession(page)
  // The negative distance moves the finger up, from 420 to 300.
  const gesture = { x: 195, y: 420, yDistance: -120, gestureSourceType: 'touch', preventFling: true } as const
  await finger.send('Input.synthesizeScrollGesture', gesture)
}

test('the cropped photo is shown at once, and looks the same after a reload', async ({ page }) => {
  await openProfile(page, 'client')
  const photo = await phonePhoto(page)
  const button = page.getByRole('button', { name: 'Change photo' })
  const shown = button.locator('img')
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Save' })
  async function pick(file: typeof photo) {
    // The wait starts before the tap, or the event could be missed.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button.tap()])
    await chooser.setFiles(file)
  }

  // The name and the type still say JPEG, so only the content can give the file away.
  await pick({ ...photo, buffer: Buffer.from('no picture') })
  await expect(page.getByText('can’t be opened as a picture')).toBeVisible()

  // When the upload fails, the button must go on showing the stored photo, not the crop that was
  // never saved.
  await failNext(page, '/rest/v2/client/uploadUserPhoto')
  await pick(photo)
  await confirm.tap()
  await expect(confirm).toBeHidden()
  await expect(shown).toHaveAttribute('src', /getPhoto/)

  await pick(photo)
  // A trial waits until the button could be tapped, but doesn't tap it. So the dialog is ready
  // when the drag begins.
  await confirm.tap({ trial: true })
  await dragUp(page)
  await confirm.tap()

  // A data address shows that the picture comes from the page itself, without waiting for the
  // server.
  await expect(shown).toHaveAttribute('src', /^data:image\/png/)
  const atOnce = await coloursOf(shown)
  // The first number is the red of the top left quarter. Below 50 means x / 16 < 50, so the point
  // lies in the first 800 of 4000 pixels, the top fifth of the upright photo.
  expect(atOnce[0], 'the crop was moved to the top of the photo').toBeLessThan(50)
  await page.reload()
  await expect(shown).toHaveAttribute('src', /getPhoto/)
  const differences = (await coloursOf(shown)).map((value, place) => Math.abs(value - atOnce[place]!))
  // Scaling and compression may change the colours slightly, so differences below 8 are accepted.
  expect(Math.max(...differences)).toBeLessThan(8)
})

test('a rejected specialist requests validation again, and is verified', async ({ page }) => {
  await openProfile(page, 'rejected', 'provider')
  await page.getByRole('button', { name: 'Request validation' }).click()
  await page.getByRole('button', { name: 'OK', exact: true }).click()
  await expect(page.getByText('Validation Requested')).toBeVisible()

  await page.goto('/_local')
  await page.getByRole('button', { name: 'Accept', exact: true }).click()
  // The acceptance must be done before the profile is opened, or it could still show the old
  // state.
  await expect(page.getByRole('button', { name: 'Accept', exact: true })).toBeHidden()
  await page.goto('/provider/profile-settings')
  await expect(page.getByText('Account verified')).toBeVisible()
})
