/*
 * Provides the nutrition articles, among them a draft that lets the blog show the difference
 * between its full list and its published one. The entries are literals that index.ts places under
 * the nutritie category, where the body filter picks them up along with physiotherapy. Ages are
 * counted in days before the present rather than given as dates, so the demo blog doesn't grow
 * stale. Each text passes through articleMarkup one language at a time, and the marks in it decide
 * which parts become headings, lists or paragraphs.
 */
import type { Article } from './article'

/**
 * Article 25 is the one with isDraft, and removing that flag would put it at the top of this
 * group, since its age is 0. Article 35 has the same age as article 2 in coaching, 23 days. The
 * sort is stable, so the order of the categories decides and article 2 comes first. Article 21
 * shows how headings work: "## Half a plate" stands between empty lines and becomes an h2, while
 * the text below it is a paragraph of its own. Inside these template literals a backtick or a
 * dollar sign followed by a brace would have to be escaped.
 */
export const nutrition: Article[] = [
  {
    id: 21,
    cover: ['table', 'apple', 'bowl', 'leaf'],
    slug: 'eating-well-in-an-ordinary-week',
    author: 'amelie-rousseau',
    age: 3,
    tags: ['food', 'habits'],
    title: { en: 'Eating well in an ordinary week', ro: 'Mâncare bună într-o săptămână obișnuită' },
    excerpt: {
      en: 'Bread is allowed. So is joy. A plan with room for both.',
      ro: 'Pâinea este permisă. Bucuria la fel. Un plan cu loc pentru amândouă.',
    },
    text: {
      en: `Nobody eats in theory. We eat on Tuesdays, late, with half an onion in the house. A good plan begins there.

## Half a plate

Look at your plate, not at a table of numbers. If about half of it is vegetables or fruit, a quarter something with protein and a quarter bread, rice or potatoes, you have done most of what there is to do. Frozen vegetables count. So do beans from a tin.

## Three dinners are enough

Write down three dinners that you can cook without thinking. Buy for these. On the other days you eat leftovers, eggs, or somewhere else.

## The cake

There will be a birthday. Eat the cake sitting down, and enjoy it. Whoever forbids it will eat it standing, at ten at night.

If you are ill, pregnant or take medicines, ask a doctor or a dietitian first. And if food fills your thoughts from morning to night, that is worth a conversation too, whatever you weigh.`,
      ro: `Nimeni nu mănâncă în teorie. Mâncăm marțea, târziu, cu o jumătate de ceapă în casă. Un plan bun începe de acolo.

## Jumătate de farfurie

Priviți farfuria, nu un tabel cu cifre. Dacă aproximativ jumătate înseamnă legume sau fructe, un sfert ceva cu proteine și un sfert pâine, orez sau cartofi, ați făcut deja cea mai mare parte. Legumele congelate se pun. La fel și fasolea la conservă.

## Trei cine sunt de ajuns

Scrieți trei cine pe care le gătiți fără să vă gândiți. Cumpărați pentru ele. În celelalte zile mâncați ce a rămas, ouă sau în altă parte.

## Tortul

Va fi o zi de naștere. Mâncați tortul la masă și bucurați-vă de el. Cine și-l interzice îl va mânca în picioare, la zece seara.

Dacă sunteți bolnav, însărcinată sau luați medicamente, întrebați mai întâi un medic sau un dietetician. Iar dacă mâncarea vă ocupă gândurile de dimineața până seara, și asta merită o discuție, oricât ați cântări.`,
    },
  },
  {
    id: 22,
    cover: ['desk', 'apple'],
    slug: 'hungry-or-tired',
    author: 'lena-hoffmann',
    age: 29,
    tags: ['food', 'sleep'],
    title: { en: 'Hungry, or only tired?', ro: 'Foame sau doar oboseală?' },
    excerpt: {
      en: 'At four in the afternoon they sound the same. One question tells them apart.',
      ro: 'La patru după-amiaza sună la fel. O întrebare le deosebește.',
    },
    text: {
      en: `Ask yourself: would I eat a boiled potato now? If so, you are hungry, so eat something. If only the chocolate will do, you may be tired, bored or sad, and the chocolate is a messenger.

That doesn't make it forbidden. But try something else first, for five minutes: a glass of water, a walk to the post box, your forehead on your arms. If you still want it afterwards, have it, and taste it.

People who sleep little are often hungrier the next day, and for sweeter things. That isn't weakness. The body is looking for quick energy. An earlier night may do more for your afternoon than any forbidden cupboard.

Look at lunch, too. If it was a salad at the keyboard, four o'clock isn't a mystery. It is a bill.`,
      ro: `Întrebați-vă: aș mânca acum un cartof fiert? Dacă da, vă este foame, deci mâncați ceva. Dacă merge doar ciocolata, poate sunteți obosit, plictisit sau trist, iar ciocolata este un mesager.

Asta nu o face interzisă. Dar încercați mai întâi altceva, cinci minute: un pahar cu apă, un drum până la cutia poștală, fruntea pe brațe. Dacă o mai doriți și după aceea, luați-o și savurați-o.

Cei care dorm puțin sunt adesea mai flămânzi a doua zi și poftesc la dulce. Nu este slăbiciune. Corpul caută energie rapidă. O culcare mai devreme poate face mai mult pentru după-amiaza dumneavoastră decât orice dulap încuiat.

Uitați-vă și la prânz. Dacă a fost o salată la tastatură, ora patru nu este un mister. Este nota de plată.`,
    },
  },
  {
    id: 23,
    cover: ['table', 'clock', 'mug', 'heart'],
    slug: 'coffee-and-when-to-stop',
    author: 'lena-hoffmann',
    age: 44,
    tags: ['food', 'sleep', 'anxiety'],
    title: { en: 'Coffee, and when to stop', ro: 'Cafeaua și ora la care ne oprim' },
    excerpt: {
      en: 'The cup at four is still awake at ten. A small experiment for one week.',
      ro: 'Ceașca de la ora patru este încă trează la zece. Un mic experiment de o săptămână.',
    },
    text: {
      en: `Coffee is a pleasure, and for most adults a harmless one. But it stays longer than we think: after five or six hours, about half of the caffeine is still there. The cup at four in the afternoon sits on the edge of your bed at ten.

If you sleep badly or your heart often races, try this for a week. Drink your last coffee before noon. Don't change anything else, and write down each morning how you slept.

- Go down slowly. Whoever stops from one day to the next often has a headache for two or three days.
- Count tea, cola, energy drinks and dark chocolate as well.
- Keep the ritual. The cup, the window and the ten minutes work without caffeine too.

If you are pregnant, have high blood pressure or take medicines, ask your doctor how much is right for you.`,
      ro: `Cafeaua este o plăcere și, pentru cei mai mulți adulți, una inofensivă. Dar rămâne mai mult decât credem: după cinci sau șase ore, aproximativ jumătate din cofeină este încă acolo. Ceașca de la patru după-amiaza stă la zece pe marginea patului.

Dacă dormiți prost sau vă bate des inima tare, încercați o săptămână așa: beți ultima cafea înainte de prânz. Nu schimbați nimic altceva și notați în fiecare dimineață cum ați dormit.

- Reduceți treptat. Cine se oprește de pe o zi pe alta are adesea dureri de cap două sau trei zile.
- Numărați și ceaiul, cola, băuturile energizante și ciocolata neagră.
- Păstrați ritualul. Ceașca, fereastra și cele zece minute au efect și fără cofeină.

Dacă sunteți însărcinată, aveți tensiunea mare sau luați medicamente, întrebați medicul cât vi se potrivește.`,
    },
  },
  {
    id: 24,
    cover: ['outside', 'bowl'],
    slug: 'lunch-away-from-the-desk',
    author: 'amelie-rousseau',
    age: 66,
    tags: ['food', 'work'],
    title: { en: 'Lunch away from the desk', ro: 'Prânzul departe de birou' },
    excerpt: {
      en: 'Twenty minutes, a real plate and no screen. What it changes, and how to get it.',
      ro: 'Douăzeci de minute, o farfurie adevărată și niciun ecran. Ce schimbă și cum le obțineți.',
    },
    text: {
      en: `Whoever eats while reading mails often can't say an hour later what it was. The stomach noticed, the head didn't, and soon it asks again.

You need less than you think: a table that isn't yours, a plate, a fork, twenty minutes. Put it in your calendar as an appointment, with a dull title if you must.

## A box that holds until evening

Take something with protein, such as eggs, chickpeas or chicken, something that fills, such as rice, bread or potatoes, and something that crunches. Add the dressing at noon. Cook twice as much on Sunday and on Tuesday, and the box packs itself.

Eat with somebody once a week, and don't talk about work. If you forget to eat when you are under pressure, tell a colleague. People like to fetch each other.`,
      ro: `Cine mănâncă citind mesaje adesea nu poate spune după o oră ce a mâncat. Stomacul a observat, capul nu, și în curând cere din nou.

Aveți nevoie de mai puțin decât credeți: o masă care nu este a dumneavoastră, o farfurie, o furculiță, douăzeci de minute. Treceți-le în calendar ca pe o programare, cu un titlu plictisitor dacă trebuie.

## O caserolă care ține până seara

Luați ceva cu proteine, cum ar fi ouă, năut sau pui, ceva sățios, cum ar fi orez, pâine sau cartofi, și ceva crocant. Adăugați sosul la prânz. Gătiți dublu duminica și marțea, iar caserola se umple singură.

O dată pe săptămână mâncați cu cineva și nu vorbiți despre muncă. Dacă uitați să mâncați când sunteți sub presiune, spuneți-i unui coleg. Oamenilor le place să se cheme unii pe alții la masă.`,
    },
  },
  {
    id: 25,
    cover: ['table', 'apple', 'clipboard', 'bowl'],
    slug: 'a-shopping-list-for-tired-evenings',
    author: 'amelie-rousseau',
    age: 0,
    isDraft: true,
    tags: ['food'],
    title: { en: 'A shopping list for tired evenings', ro: 'O listă de cumpărături pentru serile obosite' },
    excerpt: {
      en: 'Eight things in the cupboard, five dinners in ten minutes.',
      ro: 'Opt lucruri în dulap, cinci cine în zece minute.',
    },
    text: {
      en: `Eggs, pasta, tinned tomatoes, chickpeas, frozen spinach, cheese, lemons, bread. With these eight things nobody has to order anything tonight.

- Tomatoes and chickpeas in one pan, an egg on top.
- Pasta with spinach, lemon and cheese.
- Bread under the grill, with whatever is left.`,
      ro: `Ouă, paste, roșii la conservă, năut, spanac congelat, brânză, lămâi, pâine. Cu aceste opt lucruri nimeni nu trebuie să comande nimic diseară.

- Roșii și năut într-o tigaie, cu un ou deasupra.
- Paste cu spanac, lămâie și brânză.
- Pâine la grătar, cu ce a mai rămas.`,
    },
  },
  {
    id: 34,
    cover: ['table', 'book', 'apple', 'mug'],
    slug: 'a-food-journal-without-guilt',
    author: 'amelie-rousseau',
    age: 16,
    tags: ['food', 'habits'],
    title: { en: 'A food journal without guilt', ro: 'Jurnalul alimentar, fără vină' },
    excerpt: {
      en: 'Three words a meal, for one week. What you learn from them, and when to stop.',
      ro: 'Trei cuvinte la fiecare masă, timp de o săptămână. Ce aflați din ele și când vă opriți.',
    },
    text: {
      en: `Write down what you ate, when, and how you felt before it. No grams, no marks. After a week, read it as you would read a friend's notes.

Most people find one thing: a meal that is always missing, or an hour at which they are always tired. Change that one thing, and put the journal away.

If writing makes you anxious about food, stop at once and talk to somebody about it.`,
      ro: `Notați ce ați mâncat, la ce oră și cum vă simțeați înainte. Fără grame, fără note. După o săptămână, citiți-l cum ați citi însemnările unui prieten.

Cei mai mulți descoperă un singur lucru: o masă care lipsește mereu sau o oră la care sunt mereu obosiți. Schimbați acel lucru și puneți jurnalul deoparte.

Dacă scrisul vă face să vă fie teamă de mâncare, opriți-vă imediat și vorbiți cu cineva despre asta.`,
    },
  },
  {
    id: 35,
    cover: ['table', 'tag', 'bowl', 'document'],
    slug: 'reading-a-label-in-ten-seconds',
    author: 'amelie-rousseau',
    age: 23,
    tags: ['food'],
    title: { en: 'Reading a label in ten seconds', ro: 'Cum citești o etichetă în zece secunde' },
    excerpt: {
      en: 'The first three ingredients tell nearly everything.',
      ro: 'Primele trei ingrediente spun aproape tot.',
    },
    text: {
      en: `Ingredients stand in the order of their weight. If sugar is among the first three, you are holding a dessert, whatever the picture says.

Then look at the column for 100 grams, not at the one for a portion: portions are chosen by whoever sells the packet.

And if you like it, buy it. A label is there to inform you, not to scold you.`,
      ro: `Ingredientele stau în ordinea greutății. Dacă zahărul este printre primele trei, țineți în mână un desert, orice ar arăta poza.

Apoi priviți coloana pentru 100 de grame, nu pe cea pentru o porție: porțiile le alege cel care vinde pachetul.

Iar dacă vă place, cumpărați-l. O etichetă este acolo ca să vă informeze, nu ca să vă certe.`,
    },
  },
]
