/*
 * Holds the articles on movement, posture and breathing as plain data, with nothing computed. Each
 * entry pairs its catalogue fields (id, slug, tags, cover, age) with a title, an excerpt and a
 * body in English and Romanian, so a reader of the array picks a language by the keys en and ro.
 * The bodies are plain strings with light markup: blank lines part the paragraphs, "## " opens a
 * heading and "- " a list item. The import is type-only, so it is erased when compiled and serves
 * just to check the entries against Article.
 */
import type { Article } from './article'

/**
 * Ids and positions differ: physiotherapy[1] has id 27, so look an article up by id or slug, not
 * by index. Tags must match the keys of the tags object letter for letter, as 'first-steps' does.
 * The bodies are template literals, so their lines start at the left margin on purpose: indenting
 * them would put spaces before "## " and "- ". A backtick or a dollar sign with an opening brace
 * needs escaping there. Change en and ro together, since both carry the same advice on when to see
 * a doctor or, in id 27, to call 112.
 */
export const physiotherapy: Article[] = [
  {
    id: 26,
    cover: ['desk', 'dumbbell'],
    slug: 'ten-minutes-for-a-back-that-sits',
    author: 'kofi-mensah',
    age: 5,
    tags: ['movement', 'work'],
    title: {
      en: 'Ten minutes for a back that sits all day',
      ro: 'Zece minute pentru un spate care stă pe scaun',
    },
    excerpt: {
      en: 'Four exercises without a mat, and the one rule that matters more.',
      ro: 'Patru exerciții fără saltea și singura regulă care contează mai mult.',
    },
    text: {
      en: `There is no perfect way to sit. The best posture is the next one. So the rule comes first: change your position every half hour, and stand up for phone calls.

## Four exercises

Do each for about a minute, slowly, and twice around.

- Stand, hands on your hips, and lean back gently. Look at the ceiling.
- Sit on the front of your chair and let your back grow round, then long.
- Stand before a wall and slide your arms up and down as if you were making a snow angel.
- Rise from your chair without using your hands, and sit down again just as slowly.

It may pull. It shouldn't hurt.

## When to have it looked at

Most back pain fades within some weeks, and moving helps it more than lying down. See a doctor soon if the pain runs down a leg, if the leg is numb or weak, or after a fall. Go at once if you can't hold or pass water, or if you feel numb where you would sit on a saddle.`,
      ro: `Nu există un mod perfect de a sta pe scaun. Cea mai bună poziție este următoarea. Așadar, regula vine prima: schimbați poziția la fiecare jumătate de oră și vorbiți la telefon în picioare.

## Patru exerciții

Faceți fiecare exercițiu cam un minut, încet, în două ture.

- În picioare, cu mâinile pe șolduri, lăsați-vă ușor pe spate. Priviți tavanul.
- Așezați-vă pe marginea scaunului, rotunjiți spatele, apoi lungiți-l.
- În picioare, cu spatele la perete, urcați și coborâți brațele ca pentru un înger în zăpadă.
- Ridicați-vă de pe scaun fără să vă ajutați de mâini și așezați-vă la loc la fel de încet.

Poate să tragă. Nu ar trebui să doară.

## Când să mergeți la medic

Cele mai multe dureri de spate scad în câteva săptămâni, iar mișcarea le ajută mai mult decât statul în pat. Mergeți curând la medic dacă durerea coboară pe picior, dacă piciorul este amorțit sau slăbit ori după o căzătură. Mergeți imediat dacă nu puteți urina sau nu vă puteți abține ori dacă simțiți amorțeală acolo unde ați sta în șa.`,
    },
  },
  {
    id: 27,
    cover: ['alone', 'bubble-right'],
    slug: 'your-neck-and-the-phone',
    author: 'kofi-mensah',
    age: 31,
    tags: ['movement', 'habits'],
    title: { en: 'Your neck and the phone', ro: 'Gâtul și telefonul' },
    excerpt: {
      en: 'The phone isn’t the enemy. Two hours without moving are.',
      ro: 'Nu telefonul este dușmanul, ci două ore fără mișcare.',
    },
    text: {
      en: `A head weighs about as much as a bowling ball, and the neck carries it all day without complaint. It only grumbles when it has to hold it in one place for too long.

- Lift the phone, not your chin: elbows on the table, screen at the height of your nose.
- After each long message, look over your left shoulder, then over the right.
- Press the back of your head lightly into your hands and count to five. Three times.
- Warmth helps many people, and so does a walk with swinging arms.

Pain that comes from holding still gets better with movement, even if it feels stiff at first.

Let a doctor look at it if your hands tingle or grow weak, if you have a fever with a stiff neck, or after an accident. A sudden headache that is worse than any before is a reason to call 112.`,
      ro: `Un cap cântărește cam cât o bilă de bowling, iar gâtul îl poartă toată ziua fără să se plângă. Protestează doar când trebuie să îl țină prea mult în același loc.

- Ridicați telefonul, nu coborâți bărbia: coatele pe masă, ecranul la înălțimea nasului.
- După fiecare mesaj lung, priviți peste umărul stâng, apoi peste cel drept.
- Apăsați ușor ceafa în palme și numărați până la cinci. De trei ori.
- Pe mulți îi ajută căldura, dar și o plimbare cu brațele în mișcare.

Durerea care vine din nemișcare scade prin mișcare, chiar dacă la început gâtul pare înțepenit.

Mergeți la medic dacă vă furnică mâinile sau își pierd puterea, dacă aveți febră și gâtul înțepenit ori după un accident. O durere de cap bruscă, mai puternică decât oricare de până acum, este un motiv să sunați la 112.`,
    },
  },
  {
    id: 28,
    cover: ['outside', 'dumbbell'],
    slug: 'moving-again-after-a-long-break',
    author: 'kofi-mensah',
    age: 58,
    tags: ['movement', 'first-steps'],
    title: { en: 'Moving again after a long break', ro: 'Din nou în mișcare după o pauză lungă' },
    excerpt: {
      en: 'We start with what your body can do today, not with what it could do in 2015.',
      ro: 'Începem cu ce poate corpul astăzi, nu cu ce putea în 2015.',
    },
    text: {
      en: `The old shoes are still there, and so is the old pace, in your head. That pace is the most common reason why people stop again after a week.

Begin with a walk that feels too short. You should be able to talk in whole sentences, and to do the same again tomorrow. Add five minutes a week. After a month you may add something with weight: a bag, a staircase, a band.

- Sore muscles for two days are fine. Sore joints are a sign to do less.
- Choose the time at which you are least likely to be disturbed, and let it be boring.
- Go with somebody who is just as slow.

If you have a heart condition or diabetes, or feel pressure in your chest when you climb stairs, talk to your doctor before you begin. For nearly everybody there is a way to move; it only looks different.`,
      ro: `Pantofii vechi sunt încă acolo, la fel și ritmul vechi, în minte. Ritmul acela este cel mai des motiv pentru care oamenii renunță după o săptămână.

Începeți cu o plimbare care pare prea scurtă. Ar trebui să puteți vorbi în propoziții întregi și să o puteți repeta mâine. Adăugați cinci minute pe săptămână. După o lună puteți adăuga ceva cu greutate: o sacoșă, niște scări, o bandă elastică.

- Febra musculară de două zile este în regulă. Articulațiile dureroase vă cer să faceți mai puțin.
- Alegeți ora la care este cel mai puțin probabil să fiți deranjat și lăsați-o să fie plictisitoare.
- Mergeți cu cineva la fel de încet.

Dacă aveți o boală de inimă sau diabet ori simțiți o apăsare în piept când urcați scări, vorbiți cu medicul înainte de a începe. Aproape pentru oricine există un fel de a se mișca; doar că arată diferit.`,
    },
  },
  {
    id: 29,
    cover: ['mat', 'leaf'],
    slug: 'breathing-lower',
    author: 'priya-raman',
    age: 80,
    tags: ['movement', 'stress', 'anxiety'],
    title: { en: 'Breathing lower', ro: 'O respirație mai jos' },
    excerpt: {
      en: 'One hand on the belly, one on the chest, five minutes before supper.',
      ro: 'O mână pe abdomen, una pe piept, cinci minute înainte de cină.',
    },
    text: {
      en: `Under stress the breath moves up to the collar bones, and the shoulders work along with it. You can invite it down again, but you can't order it to go.

Lie on your back with your knees bent. Put one hand on your chest and one on your belly. Don't change anything for the first minute; only find out which hand moves more.

Then let the breath out a little longer than usual, through the mouth, as if you were fogging a window. Wait until the next one comes by itself. The lower hand will rise. Go on for five minutes.

If you feel dizzy, you are breathing too much. Make it smaller. If lying down makes you uneasy, do it sitting, with your back against a wall and your eyes open.

Practise when you are calm. Then the way down is familiar on the days when you need it.`,
      ro: `Sub stres, respirația urcă spre clavicule, iar umerii muncesc și ei. O puteți invita să coboare, dar nu îi puteți ordona.

Întindeți-vă pe spate, cu genunchii îndoiți. Puneți o mână pe piept și una pe abdomen. În primul minut nu schimbați nimic; aflați doar care mână se mișcă mai mult.

Apoi expirați puțin mai lung decât de obicei, pe gură, ca și cum ați aburi un geam. Așteptați până când următoarea respirație vine singură. Mâna de jos se va ridica. Continuați cinci minute.

Dacă amețiți, respirați prea mult. Faceți respirația mai mică. Dacă statul întins vă neliniștește, exersați pe scaun, cu spatele la perete și ochii deschiși.

Exersați când sunteți calm. Atunci drumul în jos vă este cunoscut în zilele în care aveți nevoie de el.`,
    },
  },
]
