/*
 * Holds the blog's money articles in the shape that Article prescribes. The type checks the tags
 * against the keys of the tags table and the first cover entry against the known places, so a
 * misspelt one fails to compile. Slugs, authors and the figures of a cover are plain strings and
 * pass whatever they say, so they need checking by hand. The list is read once, when index.ts
 * loads and builds the joint list of articles, and entries added to the array after that don't
 * reach the blog.
 */
import type { Article } from './article'

/**
 * The texts are template literals whose lines start at the left margin on purpose. Indentation
 * would become part of the string, and a line such as "  - What goes aside." would no longer match
 * the "- " mark, so its block would turn into a paragraph. The empty lines must hold no spaces
 * either, or two blocks run together. Article 30 in English gives six blocks: two paragraphs, a
 * list of three items, and three more paragraphs. A new id must also be unused in the other
 * categories, since all of them end up in one list.
 */
export const finance: Article[] = [
  {
    id: 30,
    cover: ['table', 'mug', 'document', 'check'],
    slug: 'open-the-envelope',
    author: 'radu-cernat',
    age: 10,
    tags: ['money', 'first-steps'],
    title: { en: 'Open the envelope', ro: 'Deschideți plicul' },
    excerpt: {
      en: 'Unopened letters from the bank weigh more than opened ones. An hour that ends well.',
      ro: 'Scrisorile nedeschise de la bancă cântăresc mai mult. O oră care se termină cu bine.',
    },
    text: {
      en: `Nearly everybody who comes to me brings a bag with letters. Some of them are a year old. Nobody is lazy: fear simply looks like paper.

Take an hour, a table and somebody who makes tea. Open everything, and read nothing yet. Make three heaps.

- Something happens if I don't answer: deadlines, rent, electricity, courts.
- I owe something, but nobody is in a hurry.
- Everything else. Most of it is this.

Then read the first heap, and write one line for each letter: who, how much, by when. That is your list. It is nearly always shorter than the fear was.

Call the first one tomorrow morning and say: "I can't pay it all at once. What is possible?" They hear this sentence every day.

If the letters speak of a court or an eviction, don't wait: look for a debt adviser or legal help this week. In many towns it costs nothing.`,
      ro: `Aproape toți cei care vin la mine aduc o pungă cu scrisori. Unele au un an. Nimeni nu este leneș: frica arată pur și simplu ca hârtia.

Luați o oră, o masă și pe cineva care face ceai. Deschideți totul și încă nu citiți nimic. Faceți trei grămezi.

- Se întâmplă ceva dacă nu răspund: termene, chirie, curent, instanță.
- Datorez ceva, dar nimeni nu se grăbește.
- Restul. Cele mai multe sunt aici.

Apoi citiți prima grămadă și scrieți câte un rând pentru fiecare scrisoare: cine, cât, până când. Aceasta este lista. Aproape întotdeauna este mai scurtă decât a fost frica.

Mâine dimineață sunați la primul și spuneți: „Nu pot plăti totul odată. Ce variante există?” Aud propoziția aceasta în fiecare zi.

Dacă scrisorile vorbesc despre instanță sau evacuare, nu așteptați: căutați săptămâna aceasta un consilier pentru datorii sau ajutor juridic. În multe orașe este gratuit.`,
    },
  },
  {
    id: 31,
    cover: ['table', 'coin', 'gift', 'calendar'],
    slug: 'a-budget-with-a-birthday-in-it',
    author: 'radu-cernat',
    age: 25,
    tags: ['money', 'habits'],
    title: { en: 'A budget with a birthday in it', ro: 'Un buget cu o zi de naștere în el' },
    excerpt: {
      en: 'Budgets fail because of what happens every year and surprises us every time.',
      ro: 'Bugetele eșuează din cauza lucrurilor care se întâmplă anual și ne surprind de fiecare dată.',
    },
    text: {
      en: `The tyres, the school trip, the wedding, December. None of it is a surprise, and all of it is missing from most budgets.

Take last year's bank statements and look only for things that you didn't pay every month. Add them up and divide by twelve. That is a monthly cost like the rent, and it goes to an account of its own on the day your salary arrives.

For everything else, three lines are enough.

- What must be paid.
- What goes aside.
- What is left, divided by the weeks of the month.

You don't have to write down every coffee. You only have to know on Wednesday what is left until Sunday.

If the third line is below nought, it isn't your discipline that is wrong but the sum. Then we look at the first line, and perhaps at your income. That is easier with two people at the table.`,
      ro: `Anvelopele, excursia școlară, nunta, luna decembrie. Nimic din toate acestea nu este o surpriză și toate lipsesc din cele mai multe bugete.

Luați extrasele de anul trecut și căutați doar ce nu ați plătit în fiecare lună. Adunați și împărțiți la doisprezece. Aceasta este o cheltuială lunară, ca chiria, și merge într-un cont separat în ziua în care vine salariul.

Pentru tot restul ajung trei rânduri.

- Ce trebuie plătit.
- Ce se pune deoparte.
- Ce rămâne, împărțit la săptămânile lunii.

Nu trebuie să notați fiecare cafea. Trebuie doar să știți miercuri cât mai aveți până duminică.

Dacă al treilea rând este sub zero, nu disciplina este greșită, ci calculul. Atunci ne uităm la primul rând și poate la venit. În doi, la masă, este mai ușor.`,
    },
  },
  {
    id: 32,
    cover: ['table', 'coin', 'chart', 'document'],
    slug: 'which-debt-first',
    author: 'radu-cernat',
    age: 46,
    tags: ['money'],
    title: { en: 'Which debt first?', ro: 'Cu ce datorie începem?' },
    excerpt: {
      en: 'The dearest or the smallest? Both answers are right, for different people.',
      ro: 'Cea mai scumpă sau cea mai mică? Amândouă răspunsurile sunt bune, pentru oameni diferiți.',
    },
    text: {
      en: `Before anything else comes what keeps you warm and housed: rent, electricity, food. After that, pay the smallest sum that is due on every debt, so that nothing grows by fees.

What is left over goes to one single debt. Which?

- The one with the highest interest, if you like numbers. It saves the most money.
- The smallest one, if you need to see an end. One letter fewer each month is worth a lot.

When it is gone, its instalment moves on to the next. You never pay more than before, and yet it becomes faster.

Be careful with one new loan for all the old ones. It can help, but look at the whole sum until the last day, not at the monthly rate, and sign nothing on the day you are offered it. Whoever asks for money before they lend you some isn't helping you.`,
      ro: `Înainte de orice vine ce vă ține la căldură și sub un acoperiș: chiria, curentul, mâncarea. Apoi plătiți la fiecare datorie suma minimă, ca să nu crească din penalizări.

Ce rămâne merge la o singură datorie. Care?

- Cea cu dobânda cea mai mare, dacă vă plac cifrele. Economisește cei mai mulți bani.
- Cea mai mică, dacă aveți nevoie să vedeți un capăt. O scrisoare mai puțin pe lună înseamnă mult.

Când a dispărut, rata ei trece la următoarea. Nu plătiți niciodată mai mult decât înainte și totuși merge mai repede.

Atenție la un credit nou care le înlocuiește pe toate cele vechi. Poate ajuta, dar uitați-vă la suma totală până în ultima zi, nu la rata lunară, și nu semnați nimic în ziua în care vi se oferă. Cine vă cere bani înainte de a vă împrumuta nu vă ajută.`,
    },
  },
  {
    id: 33,
    cover: ['talk', 'coin'],
    slug: 'talking-about-money-at-home',
    author: 'radu-cernat',
    age: 75,
    tags: ['money', 'relationships', 'family'],
    title: { en: 'Talking about money at home', ro: 'Cum vorbim acasă despre bani' },
    excerpt: {
      en: 'Once a month, with cake, and never after ten in the evening.',
      ro: 'O dată pe lună, cu prăjitură și niciodată după ora zece seara.',
    },
    text: {
      en: `Couples seldom quarrel about sums. They quarrel about what money means: safety for one, freedom for the other, and for both what their parents used to say.

Make it a small ritual. Once a month, forty minutes, something nice to eat. Begin with the question "What did money make possible for us this month?" Only then come the numbers.

- Each of you has an amount that needs no explanation. It may be small, but it is the same for both.
- Above a sum that you agree on, you ask each other first.
- Debts belong on the table, even old ones. Say it like a fact about the weather.

Children may be there for the first question. They learn that money is something one can talk about.

If one of you has to ask for every banknote, or isn't allowed to see the account, that is no difference of opinion. Talk about it with somebody outside.`,
      ro: `Cuplurile se ceartă rareori din cauza sumelor. Se ceartă din cauza a ceea ce înseamnă banii: siguranță pentru unul, libertate pentru celălalt și, pentru amândoi, ce spuneau părinții.

Faceți din asta un mic ritual. O dată pe lună, patruzeci de minute, ceva bun de mâncare. Începeți cu întrebarea „Ce ne-au permis banii luna aceasta?” Abia apoi vin cifrele.

- Fiecare are o sumă care nu cere explicații. Poate fi mică, dar este aceeași pentru amândoi.
- Peste o sumă stabilită împreună, vă întrebați mai întâi.
- Datoriile se pun pe masă, chiar și cele vechi. Spuneți-le ca pe starea vremii.

Copiii pot fi de față la prima întrebare. Învață că despre bani se poate vorbi.

Dacă unul dintre voi trebuie să ceară fiecare bancnotă sau nu are voie să vadă contul, nu este o diferență de opinie. Vorbiți despre asta cu cineva din afară.`,
    },
  },
]
