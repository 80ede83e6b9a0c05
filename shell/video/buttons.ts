/*
 * Builds a labelled button for the call screen from an icon and a caption in the page's language.
 * One key picks the path, the caption and the class name.
 */
import { element } from '../screen'

const drawings = {
  back: 'M15 5l-7 7 7 7',
  close: 'M2.5 13c5.3-5 13.7-5 19 0l-2.3 3-3.9-1.5v-2.4a11 11 0 0 0-6.6 0v2.4L4.8 16z',
  microphone: 'M9 6a3 3 0 0 1 6 0v5a3 3 0 0 1-6 0zM5.5 11a6.5 6.5 0 0 0 13 0M12 17.5V21',
  camera: 'M5 6h8a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V9a3 3 0 0 1 3-3zM16 10.5l6-3v9l-6-3',
}

/**
 * Derived from `drawings`, so a new icon doesn't compile until each language has a caption for it.
 */
type Labels = Record<keyof typeof drawings, string>

const english: Labels = { back: 'Back', close: 'End', microphone: 'Microphone', camera: 'Camera' }

/** These labels are only shown when the app runs in a browser. On a phone, the video plugin shows its own buttons. */
const labels: Record<string, Labels> = {
  bg: { back: 'Назад', close: 'Край', microphone: 'Микрофон', camera: 'Камера' },
  de: { back: 'Zurück', close: 'Beenden', microphone: 'Mikrofon', camera: 'Kamera' },
  el: { back: 'Πίσω', close: 'Λήξη', microphone: 'Μικρόφωνο', camera: 'Κάμερα' },
  es: { back: 'Atrás', close: 'Finalizar', microphone: 'Micrófono', camera: 'Cámara' },
  fr: { back: 'Retour', close: 'Terminer', microphone: 'Micro', camera: 'Caméra' },
  hr: { back: 'Natrag', close: 'Završi', microphone: 'Mikrofon', camera: 'Kamera' },
  pl: { back: 'Wstecz', close: 'Zakończ', microphone: 'Mikrofon', camera: 'Kamera' },
  ro: { back: 'Înapoi', close: 'Încheiere', microphone: 'Microfon', camera: 'Cameră' },
  uk: { back: 'Назад', close: 'Завершити', microphone: 'Мікрофон', camera: 'Камера' },
}

export function callButton(name: keyof Labels, onclick: () => void) {
  // Only the first two letters count: "de-AT" becomes "de", and `close` reads "Beenden". "en-GB"
  // becomes "en", which has no entry, so the English captions are used.
  const label = (labels[document.documentElement.lang.slice(0, 2)] ?? english)[name]
  // Screen readers skip the drawing and read the caption. Each icon contains the slash, so whether
  // it shows is left to the style sheet.
  const innerHTML = `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${drawings[name]}"/><path class="slash" d="M3 3l18 18"/></svg>`
  return element('button', { className: name, innerHTML, onclick }, element('span', {}, label))
}
