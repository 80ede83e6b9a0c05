import { createShellApp } from '../createShellApp'
import { start } from '../start'
import { createTranslator } from '../translator'

/** The video session is a page of its own, for clients and for specialists, so that nothing else of the app runs beside it. */
const i18n = createTranslator()
void start(i18n, () => createShellApp(() => import('./videoSessionApp'), i18n))
