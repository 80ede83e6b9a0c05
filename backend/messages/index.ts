import { messageRoutes } from './routes'

/** Conversations and help requests; nobody has any yet. */
export const routes = [messageRoutes]
