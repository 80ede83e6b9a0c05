import { onBeforeUnmount, ref, shallowRef } from 'vue'
import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import { releaseStream, requestCameraAuthorization } from '@/plugins/camera'
import { createTestSession, type TestSession } from '@/plugins/testSession'
import { get } from '@/core/requests/services'
import { performQualityTest, type QualityTestResult } from './bandwidth'
import { getResolution, verdictOf, type Verdict } from './verdict'

interface VideoTestVariables {
  apiKey: string
  sessionID: string
  token: string
}

/** The error message for each step of the test, as a translation key without the prefix "dashboard". */
const failureTexts = {
  acquireCamera: 'noAcquireCamera',
  connectingToSession: 'noOpentokConnect',
  publishingVideo: 'noPublishVideo',
  subscribingToVideo: 'noSubscribeVideo',
  checkBandwidth: 'noSubscribeVideo',
}

const getTestVariables = () => get<VideoTestVariables>('PEMIX_V2', '/appointment/info/opentokTestVariables')

function openCamera(): Promise<MediaStream> {
  const [width, height] = getResolution().split('x').map(Number)
  return navigator.mediaDevices.getUserMedia({ audio: true, video: { width, height, frameRate: 30 } })
}

/** Sends the user's picture and sound through the video service and back, and rates what arrives. */
export function useVideoTest() {
  const isRunning = ref(false)
  /** The translation key of the shown text, without the prefix "dashboard". Undefined before the first test. */
  const text = ref<string>()
  const outcome = shallowRef<Verdict & QualityTestResult>()
  const closing = new AbortController()
  let stream: MediaStream | undefined
  let session: TestSession | undefined

  async function testVideo() {
    if (isRunning.value) return
    isRunning.value = true
    outcome.value = undefined
    text.value = 'acquireCamera'
    try {
      await measure(await getTestVariables())
    } catch (error) {
      if (!closing.signal.aborted) tellFailure(error)
      text.value = 'noOpentokConnect'
    }
    cleanup()
    isRunning.value = false
  }

  async function measure({ apiKey, sessionID, token }: VideoTestVariables) {
    let failure = ''
    function begin(step: keyof typeof failureTexts) {
      closing.signal.throwIfAborted()
      // The name of each step is also the translation key of the text that is shown during the step.
      text.value = step
      failure = failureTexts[step]
    }

    try {
      begin('acquireCamera')
      await requestCameraAuthorization()
      closing.signal.throwIfAborted()
      stream = await openCamera()
      begin('connectingToSession')
      session = await createTestSession(apiKey, sessionID)
      const { connect, publish, subscribe, getStats } = session
      await connect(token)
      begin('publishingVideo')
      await publish(stream)
      begin('subscribingToVideo')
      await subscribe()
      begin('checkBandwidth')
      const result = await performQualityTest(getStats, closing.signal)
      outcome.value = result && { ...result, ...verdictOf(result, getResolution()) }
    } catch (error) {
      if (!closing.signal.aborted) logFailure(error)
    }
    text.value = outcome.value?.sentence ?? failure
  }

  function cleanup() {
    session?.disconnect()
    releaseStream(stream)
    session = stream = undefined
  }

  /** Ends the test for good. A camera or a session that is still opening is closed as soon as it is open. */
  function stop() {
    closing.abort()
    cleanup()
  }
  onBeforeUnmount(stop)

  return { isRunning, text, outcome, testVideo, stop }
}
