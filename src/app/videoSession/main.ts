import '@/design-system/styles/main.scss'
import { createShellApp } from '../createShellApp'
import { createInstances } from '../instances'
import { start } from '../start'

/** The video session is a page of its own, for clients and for specialists, so that nothing else of the app runs beside it. */
const instances = createInstances()
void start(() => createShellApp('videoSession', instances))
