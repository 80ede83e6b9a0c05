import { getCordova } from './cordova'

/** The options of the phone's native video view, which lies on top of the page. */
export interface VideoViewOptions {
  backButton: boolean
  closeButton: boolean
  audioVideoToggles: boolean
  title: string
  /** One of the app's own pictures, which is shown while there is no video. */
  backgroundImage: string
}

/** The commands that the native video plugin understands, with their arguments. */
export interface VideoCommands {
  config: [options: VideoViewOptions]
  initSession: [apiKey: string, sessionId: string]
  sessionConnect: [token: string]
  publish: []
  subscribe: [streamId: string]
  unsubscribe: []
  disconnect: []
  signalWithType: [type: string, text: string]
}

/** The events that the native video plugin sends, with their arguments. */
export interface VideoEvents {
  SessionDidConnect: []
  /** Sent whenever the session has ended, whoever has ended it. */
  SessionDidDisconnect: []
  StreamCreated: [streamId: string]
  PublisherStreamCreated: [streamId: string]
  StreamDestroyed: [streamId: string]
  ConnectionDestroyed: []
  ReceivedSignalType: [type: string, text: string]
  BackButton: []
  CloseButton: []
  AudioToggle: [isOn: boolean]
  VideoToggle: [isOn: boolean]
  Reconnecting: []
  Reconnected: []
  RequestPermissionResult: [result: unknown]
  MicrophoneRequestPermissionResult: [isGranted: boolean]
  CameraRequestPermissionResult: [isGranted: boolean]
  SubscriberDidDisconnectFromStream: [streamId: string]
  SubscriberVideoDisableWarning: [streamId: string]
  SubscriberVideoDisabled: [reason: string | number]
  Error: [error: string]
}

type Callback = (value: unknown) => void
type Handler<Name extends keyof VideoEvents> = (...args: VideoEvents[Name]) => void
type Registration<Name extends string> = Name extends 'SubscriberDidDisconnectFromStream'
  ? Uncapitalize<Name>
  : `on${Name}`

/** The object through which the app sends commands to the native video plugin and receives its events. */
export type VideoBridge = {
  [Name in keyof VideoCommands]: (...args: [...VideoCommands[Name], Callback, Callback]) => void
} & { [Name in keyof VideoEvents as Registration<Name>]: (handler: Handler<Name>) => void } & {
  /** The native plugin calls these functions when an event occurs. */
  [Name in keyof VideoEvents as `on${Name}Received`]: Handler<Name>
}

declare global {
  interface Window {
    /** The connection to the native video plugin. It only exists on the page of a video session. */
    OpenTokPlugin?: VideoBridge
  }
}

const service = 'OpenTokPlugin'

const commands: (keyof VideoCommands)[] = [
  'config',
  'initSession',
  'sessionConnect',
  'publish',
  'subscribe',
  'unsubscribe',
  'disconnect',
  'signalWithType',
]

const events: (keyof VideoEvents)[] = [
  'SessionDidConnect',
  'SessionDidDisconnect',
  'StreamCreated',
  'PublisherStreamCreated',
  'StreamDestroyed',
  'ConnectionDestroyed',
  'ReceivedSignalType',
  'BackButton',
  'CloseButton',
  'AudioToggle',
  'VideoToggle',
  'Reconnecting',
  'Reconnected',
  'RequestPermissionResult',
  'MicrophoneRequestPermissionResult',
  'CameraRequestPermissionResult',
  'SubscriberDidDisconnectFromStream',
  'SubscriberVideoDisableWarning',
  'SubscriberVideoDisabled',
  'Error',
]

const registrationOf = (event: keyof VideoEvents) =>
  event === 'SubscriberDidDisconnectFromStream' ? 'subscriberDidDisconnectFromStream' : `on${event}`

/** Creates the connection to the native video plugin. The native side needs it as the global `OpenTokPlugin`. */
export function loadOpenTokPlugin(): VideoBridge {
  const bridge: Record<string, unknown> = {}

  for (const action of commands) {
    bridge[action] = (...args: unknown[]) => {
      const [success, failure] = args.slice(-2) as [Callback, Callback]
      getCordova().exec(success, failure, service, action, args.slice(0, -2))
    }
  }
  for (const event of events) {
    const member = `on${event}Received`
    bridge[member] = (argument: unknown) => console.log(`${service} ${member}`, argument)
    bridge[registrationOf(event)] = (handler: unknown) => void (bridge[member] = handler)
  }

  window.OpenTokPlugin = bridge as VideoBridge
  getCordova().exec(
    () => console.log(`${service} Ready OK`),
    (error) => console.log(`${service} Ready ERROR: ${error}`),
    service,
    'ready',
    [],
  )
  return window.OpenTokPlugin
}
