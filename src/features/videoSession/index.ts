/** The video session itself. The check of camera and microphone before it is in `equipmentCheck`. */
export * from './lazy'
