/*
 * Runs one test per provider that takes the sign-in dialog through a cancel, a failure, a
 * suspended account and a working one. The attempts share one page with no reload between them, so
 * the first three also prove that the provider's button still works after an attempt that came to
 * nothing.
 */
import { expect, test } from './support'

for (const provider of ['Quillo', 'Google']) {
  test(`a client logs in with a ${provider} account`, async ({ page }) => {
    const open = () => page.getByRole('button', { name: `Continue with ${provider}` }).click()
    const dialog = page.getByRole('dialog')
    await page.goto('/en/login')

    await open()
    await dialog.getByRole('button', { name: 'Cancel' }).click()
    await expect(dialog).toBeHidden()

    await open()
    await dialog.getByRole('button', { name: 'Fail' }).click()
    await expect(dialog).toContainText(/error occur/i)
    await dialog.getByRole('button', { name: 'OK' }).click()

    await open()
    await dialog.getByLabel('Account').selectOption('suspended')
    await dialog.getByRole('button', { name: 'Sign in' }).click()
    await expect(dialog).toContainText('Your Account is Suspended')
    await dialog.getByRole('button', { name: 'OK' }).click()

    await open()
    await dialog.getByLabel('Account').selectOption('client')
    await dialog.getByRole('button', { name: 'Sign in' }).click()
    await expect(page).toHaveURL(/\/customer$/)
  })
}
