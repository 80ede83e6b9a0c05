/** The lists and the calendar of appointments, with the dialogs of a row's menu. */
export * from './lazy'
