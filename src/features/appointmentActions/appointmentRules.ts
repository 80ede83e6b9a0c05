export const appCanBeBooked = (status: string) =>
  ['WAITING', 'TERMS ACCEPTED', 'BOOKING IN PROGRESS'].includes(status)

const settled = ['CLOSED', 'AUTO CLOSED', 'FORCE CLOSED', 'PAID']

export const appCanBeTagged = (status: string) => settled.includes(status)

export const appCanBeRated = (status: string, flag?: boolean) =>
  [...settled, 'REFUNDED'].includes(status) && !!flag

const typeIcons = new Map([
  ['Offline', 'fi-rr-marker'],
  ['Online', 'fi-rr-video-camera'],
  ['Both', 'fi-rr-vector'],
  ['Instant_Offline', 'fi-rr-home-location-alt'],
])

export const meetingTypeIcon = (sessionTypeCode = '') => typeIcons.get(sessionTypeCode)
