import type { SeriesSeed } from './series'

/** Three podcasts: one with two seasons, a short one, and one that has no episodes yet. */
export const podcasts: SeriesSeed[] = [
  {
    type: 'PODCAST',
    slug: 'out-loud',
    title: { en: 'Out loud', ro: 'Cu voce tare' },
    description: {
      en: '<p>Fear, sleep, money &amp; everything else that we rarely <em>say out loud</em>. With people who hear it every day.</p>',
      ro: '<p>Frica, somnul, banii &amp; tot ce spunem rar <em>cu voce tare</em>. Cu oameni care aud asta în fiecare zi.</p>',
    },
    start: 212,
    rhythm: 14,
    episodes: [
      {
        slug: 'the-first-session',
        season: 1,
        title: { en: 'The first session', ro: 'Prima ședință' },
        summary: {
          en: '<p>What happens in it, and what you <strong>don’t</strong> have to tell.</p>',
          ro: '<p>Ce se întâmplă în ea și ce <strong>nu</strong> trebuie să povestiți.</p>',
        },
        text: {
          en: 'Most people rehearse their first session for days, and then say something else. Ilinca tells what she listens for while you look for words.\nWe also talk about silence, about tissues, and about how you find out whether you want to come back.',
          ro: 'Cei mai mulți repetă zile întregi pentru prima ședință, apoi spun altceva. Ilinca povestește la ce e atentă cât timp vă căutați cuvintele.\nVorbim și despre tăcere, despre șervețele și despre cum aflați dacă vreți să reveniți.',
        },
        recording: 'tones-330s.wav',
        guests: ['ilinca-dobrescu'],
        about: 'armchair',
      },
      {
        slug: 'i-am-fine',
        season: 1,
        title: { en: 'Why we say &quot;I’m fine&quot;', ro: 'De ce spunem &quot;sunt bine&quot;' },
        summary: {
          en: '<p>A small lie that keeps us company all day. This recording got lost: we are looking for it.</p>',
          ro: '<p>O minciună mică, ce ne ține companie toată ziua. Înregistrarea s-a pierdut: o căutăm.</p>',
        },
        recording: 'lost-240s.wav',
        guests: ['ngozi-okafor'],
        about: 'heart',
      },
      {
        slug: 'when-sleep-wont-come',
        season: 1,
        title: { en: 'When sleep won’t come', ro: 'Când somnul nu vine' },
        summary: {
          en: '<p>Why trying harder keeps you awake, and what to do at three in the morning.</p>',
          ro: '<p>De ce efortul vă ține treji și ce puteți face la trei dimineața.</p>',
        },
        text: {
          en: 'Get up, keep the light low, and do something dull until you are tired. It sounds too simple. Ioana explains why it works, and when it is time to see a doctor.',
          ro: 'Ridicați-vă, păstrați lumina slabă și faceți ceva plictisitor până vă e somn. Pare prea simplu. Ioana explică de ce funcționează și când e timpul să mergeți la medic.',
        },
        recording: 'tones-540s.wav',
        guests: ['ioana-parvulescu'],
        about: 'clock',
      },
      {
        slug: 'money-and-shame',
        season: 1,
        title: { en: 'Money and shame', ro: 'Banii și rușinea' },
        summary: {
          en: '<p>We tell friends about our illnesses sooner than about our debts.</p>',
          ro: '<p>Le spunem prietenilor despre boli mai ușor decât despre datorii.</p>',
        },
        recording: 'tones-420s.wav',
        guests: ['radu-cernat'],
        about: 'coin',
      },
      {
        slug: 'three-views-of-a-panic-attack',
        season: 1,
        title: { en: 'Three views of a panic attack', ro: 'Un atac de panică, văzut de trei ori' },
        summary: {
          en: '<p>A psychologist, a psychiatrist and a therapist hear the same story. Each asks something else.</p>',
          ro: '<p>O psihologă, un psihiatru și o terapeută aud aceeași poveste. Fiecare întreabă altceva.</p>',
        },
        text: {
          en: 'A woman stands in a supermarket, and her heart races. Is it the heart? Is it the queue? Is it last year?\nOur three guests don’t agree on the first question. They agree on the last: who can be with you when it happens again?',
          ro: 'O femeie stă într-un supermarket și inima îi bate nebunește. E inima? E coada? E anul trecut?\nCei trei invitați nu sunt de acord cu prima întrebare. Sunt de acord cu ultima: cine poate fi lângă dumneavoastră când se repetă?',
        },
        recording: 'tones-720s.wav',
        guests: ['ilinca-dobrescu', 'andrei-munteanu', 'elena-voicu'],
        about: 'stethoscope',
      },
      {
        slug: 'talking-to-a-teenager',
        season: 1,
        title: { en: 'Talking to a teenager', ro: 'Cum vorbiți cu un adolescent' },
        summary: {
          en: '<p>In the car, in the dark, side by side: where the good conversations happen.</p>',
          ro: '<p>În mașină, pe întuneric, unul lângă altul: acolo se poartă discuțiile bune.</p>',
        },
        recording: 'tones-480s.wav',
        guests: ['anca-turcanu'],
        about: 'bubble-right',
      },
      {
        slug: 'moving-without-wanting-to',
        season: 1,
        title: { en: 'Moving when you don’t want to', ro: 'Mișcare când nu aveți chef' },
        summary: {
          en: '<p>Put on the shoes. That is all you have to decide.</p>',
          ro: '<p>Puneți-vă pantofii. Doar atât trebuie să hotărâți.</p>',
        },
        recording: 'tones-300s.wav',
        guests: ['kofi-mensah'],
        about: 'dumbbell',
      },
      {
        slug: 'your-questions',
        season: 1,
        title: { en: 'Your questions', ro: 'Întrebările dumneavoastră' },
        summary: {
          en: '<p>You wrote to us all season long. We read the letters aloud, and answer what we can.</p>',
          ro: '<p>Ne-ați scris tot sezonul. Citim scrisorile cu voce tare și răspundem la ce putem.</p>',
        },
        recording: 'tones-600s.wav',
        about: 'document',
      },
      {
        slug: 'starting-over-at-forty',
        season: 2,
        title: { en: 'Starting over at forty', ro: 'De la capăt, la patruzeci de ani' },
        summary: {
          en: '<p>A new profession, the old kitchen table, and the question what your mother will say.</p>',
          ro: '<p>O profesie nouă, vechea masă din bucătărie și întrebarea ce va spune mama.</p>',
        },
        recording: 'tones-510s.wav',
        guests: ['dimitar-kolev'],
        about: 'laptop',
      },
      {
        slug: 'rest-on-the-night-shift',
        season: 2,
        title: { en: 'Rest on the night shift', ro: 'Odihna în tura de noapte' },
        summary: {
          en: '<p>A nurse tells how she stopped saving everybody, and started to sleep.</p>',
          ro: '<p>O asistentă povestește cum a încetat să-i salveze pe toți și a început să doarmă.</p>',
        },
        recording: 'tones-450s.wav',
        guests: [
          {
            name: 'Mara Iliescu',
            title: 'Night nurse',
            description: '<p>Works on a children’s ward in Iași, and grows tomatoes on a balcony.</p>',
            profileImage: { fileName: 'mara-iliescu.svg' },
          },
        ],
        about: 'mug',
      },
      {
        slug: 'a-friendly-no',
        season: 2,
        title: { en: 'A friendly no', ro: 'Un nu prietenos' },
        summary: {
          en: '<p>How to turn down a favour without turning away a friend.</p>',
          ro: '<p>Cum refuzați o favoare fără să pierdeți un prieten.</p>',
        },
        recording: 'tones-360s.wav',
        guests: ['ngozi-okafor'],
        about: 'shield',
      },
      {
        slug: 'grief-has-no-calendar',
        season: 2,
        title: { en: 'Grief has no calendar', ro: 'Doliul nu are calendar' },
        summary: {
          en: '<p>People say it gets better after a year. Katarzyna has stopped saying it.</p>',
          ro: '<p>Lumea spune că după un an e mai bine. Katarzyna nu mai spune asta.</p>',
        },
        recording: 'tones-660s.wav',
        guests: ['katarzyna-wojcik'],
        about: 'calendar',
      },
      {
        slug: 'eating-in-peace',
        season: 2,
        title: { en: 'Eating in peace', ro: 'Să mâncați în liniște' },
        summary: {
          en: '<p>No forbidden foods, no numbers. What is left is a plate and an appetite.</p>',
          ro: '<p>Fără alimente interzise, fără cifre. Rămân o farfurie și pofta de mâncare.</p>',
        },
        recording: 'tones-390s.wav',
        guests: ['amelie-rousseau'],
        about: 'bowl',
      },
      {
        slug: 'what-silence-does',
        season: 2,
        title: { en: 'What silence does', ro: 'Ce face tăcerea' },
        summary: {
          en: '<p>Ten days without a word. Jonas tells what came up on the fourth.</p>',
          ro: '<p>Zece zile fără un cuvânt. Jonas povestește ce a ieșit la iveală în a patra.</p>',
        },
        text: {
          en: 'You don’t have to travel for it. We end with two minutes of silence that you can take anywhere.',
          ro: 'Nu trebuie să călătoriți pentru asta. Încheiem cu două minute de tăcere pe care le puteți lua oriunde.',
        },
        recording: 'tones-150s.wav',
        guests: ['jonas-bergstrom'],
        about: 'leaf',
      },
    ],
  },
  {
    type: 'PODCAST',
    slug: 'quiet-minutes',
    title: { en: 'Quiet minutes', ro: 'Minute de liniște' },
    description: {
      en: '<p>Short breaks for the ears, for places where you have to wait.</p>',
      ro: '<p>Pauze scurte pentru urechi, acolo unde trebuie să așteptați.</p>',
    },
    start: 75,
    rhythm: 30,
    episodes: [
      {
        slug: 'for-the-bus',
        season: 1,
        title: { en: 'For the bus', ro: 'Pentru autobuz' },
        summary: {
          en: '<p>Everybody around you is in a hurry. You may sit.</p>',
          ro: '<p>Toți din jur se grăbesc. Dumneavoastră puteți sta jos.</p>',
        },
        recording: 'tones-180s.wav',
        about: 'headphones',
      },
      {
        slug: 'for-the-waiting-room',
        season: 1,
        title: { en: 'For the waiting room', ro: 'Pentru sala de așteptare' },
        summary: {
          en: '<p>Something to hold on to until your name is called.</p>',
          ro: '<p>Ceva de care să vă țineți până vă strigă numele.</p>',
        },
        recording: 'tones-120s.wav',
        about: 'clinic',
      },
      {
        slug: 'for-the-kitchen',
        season: 1,
        title: { en: 'For the kitchen', ro: 'Pentru bucătărie' },
        summary: {
          en: '<p>While the water boils, nothing else has to happen.</p>',
          ro: '<p>Cât fierbe apa, nu trebuie să se întâmple nimic altceva.</p>',
        },
        recording: 'tones-210s.wav',
        guests: ['jonas-bergstrom'],
        about: 'mug',
      },
    ],
  },
  {
    type: 'PODCAST',
    slug: 'parents-after-nine',
    title: { en: 'Parents after nine', ro: 'Părinți după ora nouă' },
    description: {
      en: '<p>When the children are asleep, we talk. The first episode comes soon.</p>',
      ro: '<p>Când copiii dorm, noi vorbim. Primul episod vine în curând.</p>',
    },
    start: 0,
    rhythm: 7,
    episodes: [],
  },
]
