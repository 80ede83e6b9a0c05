/** The page for the video call of an appointment. */
export * from './lazy'
