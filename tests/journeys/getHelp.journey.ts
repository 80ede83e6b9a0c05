import { expect } from './support'
import { arrive, test } from './twoUsers'

test('a client’s request for help reaches specialists, and their answer is in the client’s messages', async ({
  page,
  other,
}) => {
  await Promise.all([arrive(page, 'client', '/customer/get-help'), arrive(other, 'specialist', '/provider')])
  await page.getByTestId('LANGUAGE_EN').click()
  await page.getByTestId('DOMAIN_AREA_MEDICAL').click()
  await page.getByRole('button', { name: 'Psychiatry' }).click()
  await page.getByTestId('TOPIC_CONTINUE').click()
  await page
    .getByTestId('MESSAGE')
    .fill('I have slept badly for weeks, and by day I cannot think of anything else.')
  await page.getByTestId('SEND_MESSAGE').dblclick()

  await expect(page.getByText('There were 2 Specialists')).toBeVisible()
  await expect(other.getByText('I have slept badly for weeks').first()).toBeVisible()
  await expect(page.getByText('Who responded 1')).toBeVisible()

  await page.reload()
  await expect(page.getByText('Who responded 1')).toBeVisible()
  await page.getByRole('button', { name: 'Check your messages' }).click()
  await expect(page.getByText('Adela Nistor')).toBeVisible()
})
