/** The video call of an appointment. The tests of the camera and the microphone before it are in `equipmentCheck`. */
export * from './lazy'
