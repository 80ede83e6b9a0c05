/** The video session itself. `equipmentCheck` comes before it. */
export * from './lazy'
