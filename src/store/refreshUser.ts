import { roleOfArea } from '@/core/navigation/roleOfArea'
import { logFailure } from '@/core/notices/tellFailure'
import type { AppStore } from '.'

/** Loads what the menus show about a signed-in user: details, credits, new messages and appointments. */
export async function refreshUser({ dispatch }: AppStore): Promise<void> {
  try {
    if (!(await dispatch('userInfo/getIsLoggedIn'))) return
    const role = roleOfArea()
    await Promise.all([
      dispatch('userInfo/getUserInfo'),
      dispatch('userCredits/getUserCredits', {}),
      dispatch('userInfo/getNewMessages', role),
      dispatch('userInfo/getNewApps', role),
    ])
  } catch (error) {
    logFailure(error)
  }
}
