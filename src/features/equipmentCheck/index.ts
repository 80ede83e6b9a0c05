/** Trying the connection, the camera and the microphone before a video session. */
export * from './lazy'
export * from './dialogs'
