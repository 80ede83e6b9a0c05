/*
 * Supplies the coaching part of the demo blog as plain data, with nothing computed here. The list
 * goes to index.ts, which files it under the coaching category, copies that category's slug and
 * name onto each entry, and merges the result with the other categories by age. The text of an
 * entry is source for articleMarkup, which cuts it at empty lines and picks an HTML form from the
 * first characters of each block. English and Romanian are separate strings, so headings, list
 * marks and empty lines have to be set in both.
 */
import type { Article } from './article'

/**
 * Order in this array matters only for articles of equal age, because index.ts sorts by age: 17 (6
 * days) comes out before 20 (15 days) and 2 (23 days), though 2 stands first here. In a text, a
 * list block needs "- " on every line, since two characters are cut from each line once the first
 * one matches. A "## " heading needs an empty line after it, as in article 19, because only the
 * first line of a heading block is kept. Titles may hold HTML entities, as the &amp; in article 2
 * shows.
 */
export const coaching: Article[] = [
  {
    id: 2,
    cover: ['desk', 'calendar'],
    slug: 'sunday-evening-dread',
    author: 'ilinca-dobrescu',
    age: 23,
    tags: ['work', 'anxiety'],
    title: {
      en: 'Sunday evening dread &amp; what it tells you',
      ro: 'Teama de duminică seara &amp; ce vă spune ea',
    },
    excerpt: {
      en: 'It is not always the job. Four questions to find out.',
      ro: 'Nu este mereu vorba despre serviciu. Patru întrebări ca să aflați.',
    },
    text: {
      en: `At five in the afternoon the weekend tips over. The stomach knows it before the head does. Before you write your notice, ask the feeling what it is about.

- Is it a certain hour of Monday, such as the meeting at ten? Then it is about that hour.
- Is it a person? Write down what you would say to them if it had no consequences.
- Is it the heap? An unfinished list frightens more at home than on the desk. Close Friday with ten minutes in which you write Monday's first task on a card.
- Or is it that Sunday had no room for you? Then it isn't Monday's fault.

Try one change for three weeks and give the feeling a mark from nought to ten each Sunday. If it doesn't move, or if you feel ill on Monday mornings, take it seriously. Talk to somebody who isn't your boss: a friend, a coach, your doctor.`,
      ro: `La cinci după-amiaza weekendul se înclină. Stomacul știe înaintea capului. Înainte de a vă scrie demisia, întrebați teama despre ce este vorba.

- Este o anumită oră de luni, de pildă ședința de la zece? Atunci este vorba despre ora aceea.
- Este un om? Notați ce i-ați spune dacă nu ar avea urmări.
- Este grămada de treburi? O listă neterminată sperie mai tare acasă decât pe birou. Încheiați vinerea cu zece minute în care scrieți pe un cartonaș prima sarcină de luni.
- Sau duminica nu a avut loc pentru dumneavoastră? Atunci nu este vina zilei de luni.

Încercați o singură schimbare timp de trei săptămâni și dați sentimentului o notă de la zero la zece în fiecare duminică. Dacă nu se mișcă sau dacă luni dimineața vă este rău, luați-l în serios. Vorbiți cu cineva care nu vă este șef: un prieten, un coach, medicul.`,
    },
  },
  {
    id: 3,
    cover: ['desk', 'bubble-right'],
    slug: 'say-no-without-a-reason',
    author: 'ilinca-dobrescu',
    age: 61,
    tags: ['work', 'relationships', 'stress'],
    title: { en: 'How to say no without giving a reason', ro: 'Cum să spuneți nu fără explicații' },
    excerpt: {
      en: 'Three sentences that are kind and final.',
      ro: 'Trei propoziții amabile și definitive.',
    },
    text: {
      en: `A reason is an invitation to negotiate. "I can't, I have the dentist" is answered with "and after the dentist?" That is why the shortest no is often the friendliest.

- "Thank you for thinking of me. I can't take this on."
- "Not this week." And then silence.
- "I would like to say yes, and I'm saying no."

The silence is the hard part. Count to five. The other person is usually less shocked than you fear.

If you tend to say yes before you have thought, buy time: "I'll tell you tomorrow at noon." Then ask yourself whether you would do it if it were tonight.

And practise where little is at stake: the bag at the till, the second helping, the newsletter. A no is a muscle, and nobody starts with the heaviest weight.`,
      ro: `Un motiv este o invitație la negociere. La „Nu pot, am dentist” vine răspunsul „și după dentist?” De aceea cel mai scurt nu este adesea și cel mai prietenos.

- „Mulțumesc că te-ai gândit la mine. Nu pot prelua asta.”
- „Nu săptămâna aceasta.” Și apoi tăcere.
- „Mi-ar plăcea să spun da și spun nu.”

Tăcerea este partea grea. Numărați până la cinci. Celălalt este de obicei mai puțin șocat decât vă temeți.

Dacă obișnuiți să spuneți da înainte de a vă gândi, câștigați timp: „Îți spun mâine la prânz.” Apoi întrebați-vă dacă ați face-o chiar în seara aceasta.

Și exersați acolo unde miza este mică: punga de la casă, a doua porție, abonarea la noutăți. Un nu este un mușchi și nimeni nu începe cu cea mai mare greutate.`,
    },
  },
  {
    id: 17,
    cover: ['table', 'document', 'clipboard', 'coin'],
    slug: 'should-i-stay-or-go',
    author: 'ngozi-okafor',
    age: 6,
    tags: ['work'],
    title: { en: 'Stay or go? One page that helps', ro: 'Rămân sau plec? O pagină care ajută' },
    excerpt: {
      en: 'Before you decide about your job, draw four boxes and fill them honestly.',
      ro: 'Înainte de a hotărî în privința serviciului, desenați patru căsuțe și completați-le sincer.',
    },
    text: {
      en: `Lists of pros and cons are patient: they say whatever we want to hear. Take a sheet of paper and draw four boxes instead.

- What gives me strength here?
- What takes it?
- What of that could change within three months, and who would have to change it?
- What would I take with me, whatever the next place is?

The third box decides most often. If it holds things that you have never asked for, ask first: other hours, another task, a clear word. Give it a date. If the date passes and nothing has moved, you know more than any list could tell you.

The fourth box is the one that people skip. If the tiredness travels with you, a new desk won't cure it.

And put your rent on the page as well. A plan that ignores money is a wish. How many months could you live on what you have? That number makes many people calmer, even if it is small.`,
      ro: `Listele cu argumente pro și contra sunt răbdătoare: spun tot ce vrem să auzim. Luați o foaie și desenați patru căsuțe.

- Ce îmi dă putere aici?
- Ce mi-o ia?
- Ce s-ar putea schimba în trei luni și cine ar trebui să schimbe?
- Ce aș lua cu mine, oricare ar fi locul următor?

De cele mai multe ori hotărăște a treia căsuță. Dacă acolo sunt lucruri pe care nu le-ați cerut niciodată, cereți-le mai întâi: alt program, altă sarcină, o vorbă limpede. Stabiliți o dată. Dacă data trece și nimic nu s-a mișcat, știți mai mult decât v-ar putea spune orice listă.

A patra căsuță este cea peste care oamenii sar. Dacă oboseala călătorește cu dumneavoastră, un birou nou nu o vindecă.

Și treceți chiria pe foaie. Un plan care ignoră banii este o dorință. Câte luni ați putea trăi din ce aveți? Numărul acesta îi liniștește pe mulți, chiar dacă este mic.`,
    },
  },
  {
    id: 18,
    cover: ['table', 'check', 'calendar', 'star'],
    slug: 'habits-that-survive-a-bad-day',
    author: 'dimitar-kolev',
    age: 36,
    tags: ['habits'],
    title: { en: 'Habits that survive a bad day', ro: 'Obiceiuri care rezistă unei zile proaste' },
    excerpt: {
      en: 'Plan the smallest version first. You will need it by Thursday.',
      ro: 'Plănuiți mai întâi varianta cea mai mică. Veți avea nevoie de ea până joi.',
    },
    text: {
      en: `We plan habits on good days and break them on bad ones. So write two versions of everything: the one that you would like, and the one that you could do with a cold.

- Thirty minutes of running, or shoes on and once around the house.
- A page in the journal, or one word.
- A cooked dinner, or bread, cheese and a tomato at a table.

Both count the same. What you train isn't your legs, it's the return.

Tie the new thing to an old one: after brushing my teeth, after locking the door. Put what you need in the way, and what tempts you two rooms away.

You will miss a day. That changes nothing. Only make sure that you don't miss two in a row, and if you do, start on the third without a speech.`,
      ro: `Ne plănuim obiceiurile în zilele bune și le încălcăm în cele proaste. De aceea scrieți două variante pentru fiecare: cea pe care v-o doriți și cea pe care ați putea-o face și răcit.

- Treizeci de minute de alergat sau încălțat și o tură în jurul casei.
- O pagină de jurnal sau un cuvânt.
- O cină gătită sau pâine, brânză și o roșie, la masă.

Amândouă se numără la fel. Nu vă antrenați picioarele, ci întoarcerea.

Legați lucrul nou de unul vechi: după ce mă spăl pe dinți, după ce încui ușa. Puneți ce vă trebuie în cale și ce vă ispitește la două camere distanță.

Veți rata o zi. Asta nu schimbă nimic. Aveți grijă doar să nu ratați două la rând, iar dacă se întâmplă, începeți a treia zi fără discursuri.`,
    },
  },
  {
    id: 19,
    cover: ['talk', 'coin'],
    slug: 'asking-for-a-raise',
    author: 'marco-bellini',
    age: 52,
    tags: ['work', 'money'],
    title: { en: 'Asking for a raise without a speech', ro: 'Cum cereți o mărire fără discurs' },
    excerpt: {
      en: 'Three facts, one number, and then a pause.',
      ro: 'Trei fapte, o sumă și apoi o pauză.',
    },
    text: {
      en: `People prepare for this talk as if it were a plea in court. It is a business conversation, and it may be short.

## Before

Collect three things that went better because of you, with a number or a name in each. Find out what others earn for the same work. Choose the sum that you want to hear yourself say, and say it aloud in the kitchen until it sounds like the time of day.

## In the room

"I would like to talk about my salary. This year I have done this, this and this. I think that so much would be right." Then stop. The pause belongs to the other side, even if it lasts.

## If the answer is no

Ask what would have to happen for a yes, and by when. Write it down and send it as a friendly mail on the same day. A no with a date is half a yes. A no without one is information too.`,
      ro: `Oamenii se pregătesc pentru această discuție ca pentru o pledoarie. Este o discuție de serviciu și poate fi scurtă.

## Înainte

Adunați trei lucruri care au mers mai bine datorită dumneavoastră, fiecare cu o cifră sau un nume. Aflați cât câștigă alții pentru aceeași muncă. Alegeți suma pe care vreți să vă auziți spunând-o și rostiți-o în bucătărie până sună ca ora exactă.

## În birou

„Aș dori să vorbim despre salariul meu. Anul acesta am făcut asta, asta și asta. Cred că suma potrivită ar fi aceasta.” Apoi opriți-vă. Pauza îi aparține celeilalte părți, chiar dacă durează.

## Dacă răspunsul este nu

Întrebați ce ar trebui să se întâmple pentru un da și până când. Notați și trimiteți în aceeași zi un mesaj prietenos. Un nu cu o dată este jumătate de da. Un nu fără dată este și el o informație.`,
    },
  },
  {
    id: 20,
    cover: ['desk', 'sun', 'leaf'],
    slug: 'back-at-work-after-burnout',
    author: 'mateo-ferrer',
    age: 15,
    tags: ['work', 'stress'],
    title: { en: 'Back at work after burnout', ro: 'Înapoi la muncă după epuizare' },
    excerpt: {
      en: 'The first week isn’t a test. Plan it so that you could do it twice.',
      ro: 'Prima săptămână nu este un test. Plănuiți-o astfel încât să o puteți repeta.',
    },
    text: {
      en: `You have rested, and you are looking forward to it, and you are afraid. All three are normal on the same morning.

Agree on fewer hours than you think you can manage. Many countries and companies know a gradual return; ask your doctor and the people who look after contracts. Increase when two weeks have felt easy, not when one day has.

- Decide beforehand what you tell your colleagues. "I was ill and I'm glad to be back" is enough.
- Take the break before you need it, and take it outside.
- Read the old mails last. What was urgent has found another way.
- Keep what helped you while you were away: the walk, the early night, the therapist.

Write down three signs by which you would notice that it is too much again, and give the list to somebody who sees you often. Going back a step isn't failing. It is what you have learnt.`,
      ro: `V-ați odihnit, abia așteptați și vă este teamă. Toate trei sunt normale în aceeași dimineață.

Stabiliți mai puține ore decât credeți că puteți duce. În multe țări și companii există revenirea treptată; întrebați medicul și departamentul de resurse umane. Creșteți programul când două săptămâni au fost ușoare, nu când a fost ușoară o zi.

- Hotărâți dinainte ce le spuneți colegilor. „Am fost bolnav și mă bucur că sunt înapoi” este de ajuns.
- Luați pauza înainte să aveți nevoie de ea și luați-o afară.
- Citiți la urmă mesajele vechi. Ce era urgent și-a găsit alt drum.
- Păstrați ce v-a ajutat cât ați lipsit: plimbarea, culcarea devreme, terapeutul.

Notați trei semne după care ați observa că este din nou prea mult și dați lista cuiva care vă vede des. Un pas înapoi nu este un eșec. Este exact ce ați învățat.`,
    },
  },
]
