/** Tests of the connection, the camera and the microphone for video sessions. */
export * from './lazy'
export * from './dialogs'
