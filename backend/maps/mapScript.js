// Runs in the browser instead of the maps service's script, and offers those of its functions that the app calls.
/* global addresses */
{
  // Positions come in two forms: objects with `lat()` and `lng()` methods, as the app receives
  // them, and plain numbers, which the code here calculates with. `plain` accepts either form.
  const latLng = ({ lat, lng }) => ({ lat: () => lat, lng: () => lng, toJSON: () => ({ lat, lng }) })
  const plain = (position) => position.toJSON?.() ?? position
  const textOf = ({ street, city }) => [street, city].filter(Boolean).join(', ')
  // NFD splits a letter from its accent, and the accent is then removed: "Brașov" becomes
  // "brasov". Both sides of a search must pass through this.
  const simple = (text) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()
  // Compares distances in degrees, which is enough for ranking. `toSorted` copies, so the shared
  // `addresses` keep their order.
  const nearestFirst = (places, { lat, lng }) =>
    places.toSorted((a, b) => Math.hypot(a.lat - lat, a.lng - lng) - Math.hypot(b.lat - lat, b.lng - lng))

  function add(parent, tag, style, properties) {
    const element = Object.assign(parent.appendChild(document.createElement(tag)), properties)
    element.style.cssText = style
    return element
  }

  // Hides the built-in `Map` inside this block. `center`, `zoom` and `marker` are the whole state
  // of the picture, and a change to any of them must be followed by `draw`.
  class Map {
    #listeners = {}
    marker
    constructor(host, { center, zoom }) {
      Object.assign(this, { center, zoom })
      const frame = add(host, 'div', 'position:relative;height:100%;overflow:clip;user-select:none')
      this.ground = add(frame, 'div', 'position:absolute;inset:0;cursor:grab;touch-action:none')
      for (const [textContent, ariaLabel, step, bottom] of [
        ['+', 'Zoom in', 1, 56],
        ['−', 'Zoom out', -1, 8],
      ]) {
        const look = 'width:44px;height:44px;border:0;border-radius:8px;background:#fff;font-size:22px'
        const onclick = () => this.setZoom(this.zoom + step)
        add(frame, 'button', `position:absolute;right:8px;bottom:${bottom}px;${look}`, {
          type: 'button',
          textContent,
          ariaLabel,
          onclick,
        })
      }
      this.ground.onpointerdown = (event) => this.#follow(event)
      this.draw()
    }

    /**
     * Keeps one listener per name; a second one replaces the first.
     */
    addListener = (name, listener) => void (this.#listeners[name] = listener)
    getZoom = () => this.zoom
    getBounds = () => ({ getCenter: () => latLng(this.center) })
    setZoom(zoom) {
      // Zoom stays between 3 and 19, also when the buttons go on being pressed at either end.
      this.zoom = Math.min(19, Math.max(3, zoom))
      this.draw()
    }
    panTo(position) {
      this.center = plain(position)
      this.draw()
    }

    /** Pixels per degree. The map treats the earth as flat. */
    get #scale() {
      // The world is 256 pixels wide at zoom 0 and doubles with each step. At zoom 3 it is 2048
      // pixels, or about 5.7 per degree.
      return (256 * 2 ** this.zoom) / 360
    }
    /**
     * `y` grows downwards on the screen but latitude grows upwards, hence the minus.
     */
    #moved = ({ lat, lng }, x, y) => ({ lat: lat - y / this.#scale, lng: lng + x / this.#scale })

    /** Moving the pressed pointer drags the map. A press without a movement is a tap. */
    #follow(press) {
      // `center` is the centre at the time of the press. Each move is calculated from it, so
      // rounding doesn't add up during a drag.
      const { ground, center } = this
      let isDrag = false
      // With the pointer captured, moves and the release still arrive when the pointer leaves the
      // map.
      ground.setPointerCapture(press.pointerId)
      ground.onpointermove = ({ x, y }) => {
        // Up to 6 pixels count as an unsteady tap. Once passed, it stays a drag, even if the
        // pointer returns to its start.
        isDrag ||= Math.hypot(x - press.x, y - press.y) > 6
        if (isDrag) this.panTo(this.#moved(center, press.x - x, press.y - y))
      }
      ground.onpointerup = ground.onpointercancel = ({ type, x, y }) => {
        ground.onpointermove = ground.onpointerup = ground.onpointercancel = null
        if (isDrag || type === 'pointercancel') return
        const { left, top, width, height } = ground.getBoundingClientRect()
        // Measures the tap from the middle of the map, because that is where `center` lies.
        this.#listeners.click?.({
          latLng: latLng(this.#moved(center, x - left - width / 2, y - top - height / 2)),
        })
      }
    }

    draw() {
      const { ground, center } = this
      const at = ({ lat, lng }) =>
        `position:absolute;pointer-events:none;left:calc(50% + ${(lng - center.lng) * this.#scale}px);top:calc(50% + ${(center.lat - lat) * this.#scale}px)`
      const streets = (colour, width, gap) => {
        // The pattern repeats after `gap` pixels, so the remainder is enough to make the streets
        // move along with the map.
        const shift = `calc(50% + ${(-center.lng * this.#scale) % gap}px) calc(50% + ${(center.lat * this.#scale) % gap}px)`
        return [0, 90].map(
          (turn) => `linear-gradient(${turn}deg,${colour} ${width}px,#0000 0) ${shift}/${gap}px ${gap}px`,
        )
      }
      // Blocks are 48, 68 or 88 pixels wide, by turns: zoom 12 gives 48, 13 gives 68, 14 gives 88
      // and 15 gives 48 again.
      const block = 48 + (this.zoom % 3) * 20
      // The first background layer lies on top, so the wide streets cover the narrow ones. The
      // plain colour must come last, as CSS allows it in the final layer alone.
      ground.style.background = [
        ...streets('#fde7b0', 9, block * 4),
        ...streets('#fff', 5, block),
        '#eaecf0',
      ].join()
      ground.replaceChildren()
      const isNear = ({ lat, lng }) => Math.hypot(lat - center.lat, lng - center.lng) * this.#scale < 1000
      for (const place of addresses.filter(isNear)) {
        // Shows streets from zoom 12 on and cities below that. "Cabana Babele" has no city and
        // keeps its street name.
        const textContent = `• ${this.zoom > 11 ? place.street : place.city || place.street}`
        add(
          ground,
          'span',
          `${at(place)};translate:-3px -50%;white-space:nowrap;font-size:11px;color:#344054`,
          { textContent },
        )
      }
      if (!this.marker) return
      const pin =
        'width:26px;height:26px;margin:-31px -13px;border:8px solid #d92d20;border-radius:50% 50% 0;background:#fff;rotate:45deg'
      add(ground, 'div', `${at(this.marker.position)};${pin}`, { className: 'map-marker' })
    }
  }

  class Marker {
    constructor({ map, position }) {
      this.position = plain(position)
      this.setMap(map)
    }
    setMap(map) {
      // Without a new map, the marker is taken off the map it was on, which is then redrawn.
      const changed = map ?? this.map
      changed.marker = map ? this : undefined
      changed.draw()
      this.map = map
    }
  }

  class Geocoder {
    async geocode({ location }) {
      // Takes the nearest address, however far away it is. The place without a country stands for
      // a failed search.
      const [place] = nearestFirst(addresses, plain(location))
      if (!place.country)
        throw Object.assign(new Error('No address can be found here'), { code: 'UNKNOWN_ERROR' })
      const parts = [
        [place.city, 'locality'],
        [place.country, 'country'],
      ]
      // Empty names are left out, so "Cabana Babele" returns a country but no locality.
      const address_components = parts
        .filter(([name]) => name)
        .map(([name, type]) => ({ long_name: name, short_name: name, types: [type] }))
      return { results: [{ formatted_address: textOf(place), address_components }] }
    }
  }

  class AutocompleteSessionToken {}

  const AutocompleteSuggestion = {
    async fetchAutocompleteSuggestions({ input, locationBias }) {
      const typed = simple(input.trim())
      // The typed text may stand anywhere in "street, city". Empty input matches all addresses,
      // and the nearest five are returned.
      const found = addresses.filter((place) => simple(textOf(place)).includes(typed))
      const suggestions = nearestFirst(found, plain(locationBias.getCenter()))
        .slice(0, 5)
        .map((one) => {
          const place = { formattedAddress: textOf(one), location: latLng(one) }
          const toPlace = () => ({ fetchFields: async () => ({ place }) })
          return { placePrediction: { placeId: textOf(one), text: { text: textOf(one) }, toPlace } }
        })
      return { suggestions }
    },
  }

  const libraries = {
    maps: { Map },
    marker: { Marker },
    geocoding: { Geocoder },
    places: { AutocompleteSuggestion, AutocompleteSessionToken },
  }
  // `addresses` must be a global by the time a map is drawn or a search runs.
  window.google = { maps: { importLibrary: async (name) => libraries[name] } }
}
