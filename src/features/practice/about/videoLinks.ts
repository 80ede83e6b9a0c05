import { isWebAddress } from '@/core/requests/addresses'
import type { AboutTab } from '@/types/practice'

const hosts = ['youtube.com', 'www.youtube.com', 'youtu.be', 'vimeo.com', 'www.vimeo.com']

const forms = [
  /youtu\.be\/|vi?\/|embed\/|[?&]vi?=|u\/\w\//,
  /https?:\/\/(www\.|player\.)?vimeo.com\/(channels\/(\w+\/)?|groups\/[^/]*\/videos\/|album\/\d+\/video\/|video\/)?\d+($|[/?])/,
]

export const isVideoLink = (text: string) =>
  isWebAddress(text) && hosts.includes(new URL(text).host) && forms.some((form) => form.test(text))

/** The back end stores the links as one text, separated by commas. So commas within a link are encoded. */
export const joinLinks = (videos: AboutTab['videos']) =>
  videos.map(({ value }) => value.replaceAll(',', '%2C')).join(',')
