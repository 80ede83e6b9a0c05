/*
 * Holds the articles on mental health, relationships and family life as static bilingual data
 * typed as Article[], with no logic of its own. Language-neutral fields such as slug, tags and
 * cover stand once per entry, while title, text and, where there is one, excerpt hold an en and a
 * ro version that follow the same outline. Besides paragraphs, "## " headings and "- " lists, the
 * long guide on worry uses a "> " quotation and a [1] marker whose note is the last line of the
 * body, so code that renders these strings meets more than the simplest markup.
 */
import type { Article } from './article'

/**
 * Entries follow neither age nor unbroken ids: ages begin 4, 12, 2, and ids go from 1 to 4, so
 * therapy[1].id is 4. Code that needs an order has to sort, preferably a copy, because const
 * doesn't stop an in-place sort from reordering the array for every importer. The entry with id 15
 * has no cover, author or excerpt, so readers must cope with undefined there. In id 7 keep both
 * [1] marks in each language, or the note loses its reference. Single-quoted excerpts write ’ in
 * "don’t", as a straight apostrophe would end the string.
 */
export const therapy: Article[] = [
  {
    id: 1,
    cover: ['alone', 'heart'],
    slug: 'a-panic-attack-has-an-end',
    author: 'ilinca-dobrescu',
    age: 4,
    tags: ['anxiety'],
    title: { en: 'A panic attack has an end', ro: 'Un atac de panică are un sfârșit' },
    excerpt: {
      en: 'What happens in the body, minute by minute, and why knowing it helps.',
      ro: 'Ce se întâmplă în corp, minut cu minut, și de ce ajută să știți.',
    },
    text: {
      en: `Your heart races, your hands tingle, the air seems too thin. It feels like an emergency, and that is exactly what your body believes. It has switched on the alarm that once helped people to run. The alarm is real. The danger, most often, is not.

## What happens

The first minutes are the steepest. Adrenaline rises fast, and with it the pulse and the breath. Most attacks are strongest within about ten minutes. After that the body runs out of alarm: it cannot keep this pace for long.

## What you can do meanwhile

- Let the breath out slowly, longer than you breathe in. Counting to four and to six is enough.
- Name five things that you can see, aloud if you like.
- Tell yourself what it is: "This is panic. It is unpleasant, and it passes."

You don't have to make it stop. Fighting the wave costs strength; floating on it costs less.

## When to ask for help

If this is your first attack, or if the pain in your chest spreads or doesn't fade, let a doctor look at it. Call 112 when you are in doubt. If attacks come back, or you begin to avoid places because of them, a therapist can practise with you what you have just read.`,
      ro: `Inima o ia la goană, mâinile furnică, aerul pare prea puțin. Se simte ca o urgență, și exact asta crede și corpul dumneavoastră. A pornit alarma care îi ajuta cândva pe oameni să fugă. Alarma este reală. Pericolul, de cele mai multe ori, nu.

## Ce se întâmplă

Primele minute sunt cele mai abrupte. Adrenalina crește repede, iar odată cu ea pulsul și respirația. Cele mai multe atacuri ating vârful în aproximativ zece minute. Apoi corpul rămâne fără alarmă: nu poate ține ritmul acesta mult timp.

## Ce puteți face între timp

- Expirați încet, mai lung decât inspirați. Este de ajuns să numărați până la patru și apoi până la șase.
- Numiți cinci lucruri pe care le vedeți, cu voce tare dacă doriți.
- Spuneți-vă ce este: „Acesta este un atac de panică. Este neplăcut și trece.”

Nu trebuie să îl opriți. Lupta cu valul consumă putere; plutirea, mai puțină.

## Când să cereți ajutor

Dacă este primul atac sau dacă durerea din piept se răspândește ori nu scade, mergeți la un medic. Când aveți dubii, sunați la 112. Dacă atacurile revin sau începeți să ocoliți locuri din cauza lor, un terapeut poate exersa cu dumneavoastră ceea ce tocmai ați citit.`,
    },
  },
  {
    id: 4,
    cover: ['table', 'stethoscope', 'clipboard', 'mug'],
    slug: 'before-you-start-a-medicine',
    author: 'andrei-munteanu',
    age: 12,
    tags: ['mood', 'first-steps'],
    title: {
      en: 'Seven questions before you start a medicine',
      ro: 'Șapte întrebări înainte de a începe un tratament',
    },
    excerpt: {
      en: 'Take this list to your doctor. A good one will be glad.',
      ro: 'Luați lista aceasta la medic. Un medic bun se va bucura.',
    },
    text: {
      en: `A prescription is an offer, and you may ask about it. These are the questions that I like to hear.

- What is it supposed to change, and how will we notice?
- How long does it take until I feel something?
- What may bother me in the first two weeks?
- Which of these effects should make me call you at once?
- Does it get along with what I already take, and with a glass of wine?
- How long will I take it, and how do we stop?
- What else could help, beside it or instead of it?

Write the answers down; nobody remembers seven of them. If you are pregnant or would like to be, say so first.

And one request from my side of the table: don't stop from one day to the next because you feel better, or because you don't. Call. Stopping is a plan too, and we make it together.`,
      ro: `O rețetă este o propunere, iar despre o propunere se pot pune întrebări. Acestea sunt cele pe care îmi place să le aud.

- Ce ar trebui să schimbe și cum ne dăm seama?
- Cât durează până simt ceva?
- Ce m-ar putea deranja în primele două săptămâni?
- Pentru care dintre aceste efecte trebuie să vă sun imediat?
- Se potrivește cu ce iau deja și cu un pahar de vin?
- Cât timp îl iau și cum îl oprim?
- Ce altceva m-ar putea ajuta, pe lângă el sau în locul lui?

Notați răspunsurile; nimeni nu ține minte șapte. Dacă sunteți însărcinată sau vă doriți un copil, spuneți asta mai întâi.

Și o rugăminte din partea mea: nu întrerupeți tratamentul de pe o zi pe alta, nici pentru că vă simțiți mai bine, nici pentru că nu vă simțiți. Sunați. Și oprirea este un plan, pe care îl facem împreună.`,
    },
  },
  {
    id: 5,
    cover: ['talk', 'heart'],
    slug: 'your-first-session',
    author: 'oksana-melnyk',
    age: 2,
    tags: ['first-steps'],
    title: { en: 'Your first session, without surprises', ro: 'Prima ședință, fără surprize' },
    excerpt: {
      en: 'What we talk about, what we don’t, and what you may bring along.',
      ro: 'Despre ce vorbim, despre ce nu și ce puteți aduce cu dumneavoastră.',
    },
    text: {
      en: `Many people prepare for their first session as if it were an exam. It isn't one. There is nothing that you have to know, and no order in which a life must be told.

## The first ten minutes

I say who I am and how I work. I explain what stays between us, which is nearly everything, and the few cases in which it can't. Then I ask what made you book now. "I don't know" is a fine answer.

## What you decide

You decide what we talk about and when we stop. If a question comes too early, say "not today". I will write it down and wait.

## What you take home

Not a solution. A clearer idea of what weighs on you, and a suggestion for how we could go on. Ask me why I suggest it, and what other ways there are.

Some people leave lighter, some tired. Keep the half hour afterwards free if you can. And if you feel that I'm not the right one for you, that isn't rude. Tell me, and I'll help you find somebody who is.`,
      ro: `Mulți oameni se pregătesc pentru prima ședință ca pentru un examen. Nu este unul. Nu trebuie să știți nimic și nu există o ordine în care se povestește o viață.

## Primele zece minute

Vă spun cine sunt și cum lucrez. Vă explic ce rămâne între noi, adică aproape totul, și puținele situații în care nu se poate. Apoi vă întreb ce v-a făcut să vă programați acum. „Nu știu” este un răspuns bun.

## Ce hotărâți dumneavoastră

Dumneavoastră hotărâți despre ce vorbim și când ne oprim. Dacă o întrebare vine prea devreme, spuneți „nu astăzi”. O notez și aștept.

## Cu ce plecați acasă

Nu cu o soluție. Cu o idee mai clară despre ce vă apasă și cu o propunere despre cum am putea continua. Întrebați-mă de ce o propun și ce alte căi există.

Unii pleacă mai ușori, alții obosiți. Dacă puteți, păstrați liberă jumătatea de oră de după. Iar dacă simțiți că nu sunt persoana potrivită, nu este o lipsă de politețe. Spuneți-mi și vă ajut să o găsiți.`,
    },
  },
  {
    id: 6,
    cover: ['alone', 'clock'],
    slug: 'awake-at-three',
    author: 'adela-nistor',
    age: 8,
    tags: ['sleep'],
    title: { en: 'Awake at three in the morning', ro: 'La trei dimineața, fără somn' },
    excerpt: {
      en: 'Nobody can make themselves sleep. You can only stop standing in its way.',
      ro: 'Nimeni nu poate adormi cu forța. Putem doar să nu mai stăm în calea somnului.',
    },
    text: {
      en: `You wake, look at the clock and begin to count: four hours left, three and a half. Counting is work, and work keeps you awake.

Waking at night is normal; most people do it several times and forget. What turns it into a problem is often what we do next.

## Tonight

- Turn the clock to the wall. The phone stays where you can't reach it from the bed.
- If you have been awake for what feels like twenty minutes, get up. Sit somewhere with little light and do something dull.
- Go back when your eyes grow heavy, not when you think you should.

## Tomorrow

Get up at your usual time, even after a bad night, and go outside in the morning. It is hard, and it is what your inner clock listens to. A nap is fine if it is short and before three in the afternoon.

## And if it goes on?

Three bad nights a week for some months are a reason to talk to a doctor or a psychologist. There are treatments for sleeplessness that work without pills, and they are well tested. Mention it too if you snore loudly or wake up gasping.`,
      ro: `Vă treziți, vă uitați la ceas și începeți să numărați: mai sunt patru ore, trei și jumătate. Număratul este muncă, iar munca ne ține treji.

Este normal să ne trezim noaptea; cei mai mulți oameni o fac de câteva ori și uită. Adesea devine o problemă abia din cauza a ceea ce facem după aceea.

## În noaptea aceasta

- Întoarceți ceasul la perete. Telefonul rămâne acolo unde nu ajungeți din pat.
- Dacă vi se pare că au trecut douăzeci de minute și tot nu dormiți, ridicați-vă. Stați undeva cu lumină puțină și faceți ceva plictisitor.
- Întoarceți-vă în pat când vi se îngreunează pleoapele, nu când credeți că ar trebui.

## Mâine

Treziți-vă la ora obișnuită, chiar și după o noapte proastă, și ieșiți dimineața afară. Este greu, dar de asta ascultă ceasul interior. Un somn scurt este în regulă înainte de ora trei după-amiaza.

## Și dacă nu trece?

Trei nopți proaste pe săptămână, timp de câteva luni, sunt un motiv să vorbiți cu un medic sau cu un psiholog. Există tratamente fără pastile pentru insomnie, bine verificate. Spuneți și dacă sforăiți tare sau vă treziți fără aer.`,
    },
  },
  {
    id: 7,
    cover: ['table', 'clock', 'book', 'mug'],
    slug: 'living-with-worry',
    author: 'hana-horvat',
    age: 1,
    tags: ['anxiety', 'stress', 'habits'],
    title: {
      en: 'Living with worry: a guide for ordinary days',
      ro: 'Să trăim cu grijile: un ghid pentru zilele obișnuite',
    },
    excerpt: {
      en: 'Worry wants to protect you. Here is how to thank it, and get on with the day.',
      ro: 'Grija vrea să vă apere. Iată cum îi mulțumiți și vă vedeți de zi.',
    },
    text: {
      en: `Everybody worries. It is how the mind rehearses: what if the train is late, what if the test is bad, what if she is angry with me. A little rehearsal helps. But some of us never leave the stage. The same scene plays in the shower, at the traffic lights and at two in the morning, and we come out of it tired and no better prepared.

This guide is for ordinary days. It won't make worry disappear, and it doesn't try to. [1] It shows how to give it less room.

## What worry is good for

Worry is a question that begins with "what if". Some of these questions have an answer: what if I forget the passport? I put it into the bag now. That kind is useful, and it ends when you have done something. The other kind has no answer today: what if I fall ill one day? You can turn it over a hundred times and it stays as it was.

So the first step is small. When you notice a worry, ask it: can I do something about you this week? If so, write down what, and when. If not, it belongs to the second kind, and thinking harder won't help.

## Give it an appointment

It sounds odd, but it is one of the oldest tricks of our trade. Choose a quarter of an hour in the late afternoon, at the same place each day, and not in bed. That is when you worry. All day long, when a thought knocks, you write down one word and tell it: at five.

At five you open the list. Some of the words will have lost their meaning. Take the others one by one. When the time is up, stand up and do something with your hands.

> You don't have to win the argument with your worry. You only have to stop inviting it to every meal.

## Come back to the body

A worried mind lives in next week. The body is always here, so it is a good way back. Put both feet on the floor and feel where they touch it. Let your shoulders sink. Breathe out as if you were blowing on soup. Do this three times, and then go on with whatever you were doing, even if the thought is still there. It may come along.

## Look at what you avoid

Worry tells us to be careful, and so we check the door twice, read the mail five times before we send it, and ask a friend whether it was really all right. Each time we feel better for a moment, and each time the worry learns that it was right to call.

Choose one small thing and leave it out for a week. Send one unimportant mail after reading it once. Notice what you expect to happen, and then what does happen. The difference between the two is worth more than any good advice.

## Talk about it, but not all day

It helps to say a worry aloud to somebody who listens. It helps less to say it ten times. You could agree on it: "May I worry for five minutes, and then we cook?" Most friends are relieved. They would like to help, and now they know how.

## When it is more than worry

Perhaps you have been worried on most days for half a year. Perhaps you sleep badly, your back is tense, and you can't remember what it was like to be bored. Then this guide is too small, and that isn't your fault. Talk to your doctor or to a psychologist. There are treatments that are well tested, and the first conversation commits you to nothing.

If you have thoughts of hurting yourself, don't wait for an appointment. Call 112, or go to the nearest emergency room, and tell somebody close to you.

[1] Nothing here replaces a conversation with a professional who knows you.`,
      ro: `Toată lumea își face griji. Așa repetă mintea: dacă întârzie trenul, dacă iese prost analiza, dacă este supărată pe mine. Puțină repetiție ajută. Dar unii dintre noi nu mai coboară de pe scenă. Aceeași piesă se joacă la duș, la semafor și la două noaptea, iar noi ieșim din ea obosiți și cu nimic mai pregătiți.

Ghidul acesta este pentru zilele obișnuite. Nu face grijile să dispară și nici nu încearcă. [1] Vă arată cum să le dați mai puțin loc.

## La ce este bună grija

Grija este o întrebare care începe cu „dacă”. Unele dintre întrebări au răspuns: dacă uit pașaportul? Îl pun acum în geantă. Acestea sunt folositoare și se termină când ați făcut ceva. Celelalte nu au răspuns astăzi: dacă mă îmbolnăvesc într-o zi? O puteți întoarce pe toate părțile de o sută de ori și rămâne la fel.

Așadar, primul pas este mic. Când observați o grijă, întrebați-o: pot face ceva în privința ta săptămâna aceasta? Dacă da, notați ce și când. Dacă nu, este de al doilea fel și nu ajută să vă gândiți mai mult.

## Faceți-i o programare

Sună ciudat, dar este unul dintre cele mai vechi trucuri ale meseriei noastre. Alegeți un sfert de oră spre seară, în același loc în fiecare zi, dar nu în pat. Atunci vă faceți griji. În restul zilei, când un gând bate la ușă, notați un cuvânt și îi spuneți: la cinci.

La cinci deschideți lista. Unele cuvinte nu vor mai însemna nimic. Pe celelalte luați-le pe rând. Când timpul a trecut, ridicați-vă și faceți ceva cu mâinile.

> Nu trebuie să câștigați cearta cu grija. Trebuie doar să nu o mai invitați la fiecare masă.

## Întoarceți-vă în corp

O minte îngrijorată trăiește în săptămâna viitoare. Corpul este mereu aici, așa că este un bun drum înapoi. Puneți ambele tălpi pe podea și simțiți unde o ating. Lăsați umerii să coboare. Expirați ca și cum ați sufla în supă. Repetați de trei ori și continuați ce făceați, chiar dacă gândul este încă acolo. Poate veni și el.

## Uitați-vă la ce ocoliți

Grija ne spune să fim atenți, așa că verificăm ușa de două ori, citim mesajul de cinci ori înainte de a-l trimite și întrebăm un prieten dacă a fost cu adevărat în regulă. De fiecare dată ne simțim mai bine o clipă și de fiecare dată grija învață că a avut dreptate să sune.

Alegeți un lucru mic și renunțați la el o săptămână. Trimiteți un mesaj neimportant după ce l-ați citit o singură dată. Observați ce vă așteptați să se întâmple și apoi ce se întâmplă. Diferența dintre cele două valorează mai mult decât orice sfat bun.

## Vorbiți despre ea, dar nu toată ziua

Ajută să spuneți o grijă cu voce tare cuiva care ascultă. Ajută mai puțin să o spuneți de zece ori. Puteți stabili împreună: „Îmi pot face griji cinci minute și apoi gătim?” Cei mai mulți prieteni sunt ușurați. Ar vrea să ajute, iar acum știu cum.

## Când este mai mult decât o grijă

Poate că de jumătate de an vă îngrijorați în majoritatea zilelor. Poate că dormiți prost, aveți spatele încordat și nu vă mai amintiți cum este să vă plictisiți. Atunci ghidul acesta este prea mic, iar vina nu este a dumneavoastră. Vorbiți cu medicul sau cu un psiholog. Există tratamente bine verificate, iar prima discuție nu vă obligă la nimic.

Dacă aveți gânduri de a vă face rău, nu așteptați o programare. Sunați la 112 sau mergeți la cea mai apropiată cameră de gardă și spuneți cuiva apropiat.

[1] Nimic de aici nu înlocuiește o discuție cu un specialist care vă cunoaște.`,
    },
  },
  {
    id: 8,
    cover: ['table', 'leaf', 'calendar', 'mug'],
    slug: 'grief-keeps-no-calendar',
    author: 'oksana-melnyk',
    age: 19,
    tags: ['mood', 'family'],
    title: { en: 'Grief keeps no calendar', ro: 'Doliul nu ține cont de calendar' },
    excerpt: {
      en: 'There are no stages that you have to pass, and no date by which you should be done.',
      ro: 'Nu există etape pe care trebuie să le treceți și nici o dată până la care să terminați.',
    },
    text: {
      en: `"It has been a year", people say, and they mean it kindly. But grief doesn't walk in a straight line. You may laugh at the funeral and cry in a supermarket two years later, because of a brand of tea.

None of this is wrong. Some people need to talk, others to chop wood. Some keep the coat in the hall, others give it away in the first week. If two of you grieve for the same person, you will hardly ever feel the same thing on the same day. That is not a lack of love.

## What may help

- Eat and sleep at fixed times, even if only a little.
- Say the name. Tell stories, the funny ones too.
- Let people do something particular: "Could you bring bread on Thursday?"
- Make a plan for birthdays and holidays, with permission to drop it.

## When to look for company

If after many months the days don't get any wider, if you can't work or don't want to live, please don't stay alone with it. Your doctor, a therapist or a group for people in mourning can share the weight. In an emergency, call 112.`,
      ro: `„A trecut un an”, spun oamenii, cu gând bun. Dar doliul nu merge în linie dreaptă. Puteți râde la înmormântare și plânge doi ani mai târziu în supermarket, din cauza unei mărci de ceai.

Nimic din toate acestea nu este greșit. Unii au nevoie să vorbească, alții să spargă lemne. Unii păstrează haina în hol, alții o dăruiesc din prima săptămână. Dacă doi oameni plâng aceeași persoană, rareori simt același lucru în aceeași zi. Asta nu înseamnă că iubesc mai puțin.

## Ce poate ajuta

- Mâncați și dormiți la ore fixe, chiar dacă doar puțin.
- Rostiți-i numele. Spuneți povești, și pe cele amuzante.
- Lăsați-i pe oameni să facă ceva anume: „Ai putea aduce pâine joi?”
- Faceți un plan pentru aniversări și sărbători, cu voie de a renunța la el.

## Când să căutați sprijin

Dacă după multe luni zilele nu devin mai largi, dacă nu puteți munci sau nu mai doriți să trăiți, vă rog să nu rămâneți singuri. Medicul, un terapeut sau un grup pentru oameni în doliu pot împărți greutatea cu dumneavoastră. În caz de urgență, sunați la 112.`,
    },
  },
  {
    id: 9,
    cover: ['alone', 'sun'],
    slug: 'when-getting-up-is-the-hard-part',
    author: 'katarzyna-wojcik',
    age: 27,
    tags: ['mood', 'habits'],
    title: { en: 'When getting up is the hard part', ro: 'Când cel mai greu este să vă ridicați din pat' },
    excerpt: {
      en: 'On heavy days small steps count double. Here are some that are really small.',
      ro: 'În zilele grele pașii mici se numără dublu. Iată câțiva cu adevărat mici.',
    },
    text: {
      en: `Low mood tells you to wait until you feel like it. The trouble is that the wish to do something often arrives only after you have begun. So we begin smaller than seems sensible.

- Sit up. That is a step, and it counts.
- Open the curtain.
- Drink the glass of water that you put there last night.
- Put on one thing that isn't pyjamas.

If you stop here, you have done four things. If you go on, choose one that used to be pleasant and one that gives you a little order: a song, and a cup to wash.

In the evening, write down what you did, not what you didn't. After a week you will see which things changed the day by one degree. Do more of those.

If your mood has been low for two weeks or longer, or if nothing is a pleasure any more, speak to a doctor or a psychologist. You don't have to be able to explain it. "I can't get up" is enough.`,
      ro: `Tristețea vă spune să așteptați până aveți chef. Necazul este că dorința de a face ceva apare adesea abia după ce ați început. De aceea începem cu mai puțin decât pare rezonabil.

- Ridicați-vă în capul oaselor. Este un pas și se numără.
- Trageți perdeaua.
- Beți paharul de apă pe care l-ați pus acolo aseară.
- Îmbrăcați un singur lucru care nu este pijama.

Dacă vă opriți aici, ați făcut patru lucruri. Dacă mergeți mai departe, alegeți unul care vă făcea plăcere și unul care aduce puțină ordine: un cântec și o cană de spălat.

Seara notați ce ați făcut, nu ce nu ați făcut. După o săptămână veți vedea ce lucruri au schimbat ziua cu un grad. Faceți mai multe dintre acestea.

Dacă tristețea ține de două săptămâni sau mai mult ori dacă nimic nu vă mai bucură, vorbiți cu un medic sau cu un psiholog. Nu trebuie să puteți explica. „Nu mă pot ridica” este de ajuns.`,
    },
  },
  {
    id: 10,
    cover: ['talk', 'bowl'],
    slug: 'the-quarrel-about-the-dishes',
    author: 'elena-voicu',
    age: 33,
    tags: ['relationships'],
    title: { en: 'The quarrel about the dishes', ro: 'Cearta de la vase' },
    excerpt: {
      en: 'It is seldom about the dishes. Three sentences that lead to the real subject.',
      ro: 'Rareori este vorba despre vase. Trei propoziții care duc la subiectul adevărat.',
    },
    text: {
      en: `"You never wash up." "And you never say thank you." Within a minute two tired people are defending themselves in court, and no judge is present.

Under such a quarrel there is usually a quieter question. Do you see what I do? Can I count on you? Am I alone with this? Nobody asks it, because it makes us small, and a reproach makes us tall.

## Three sentences for tonight

- "When I see the full sink, I feel alone with the household." This is about you, and nobody can deny it.
- "What was your day like before you came in?" It doesn't excuse the sink, but it explains it.
- "What I would like is that you take Tuesdays." A wish with a day in it can be granted.

If it has already grown loud, agree on a break of half an hour, and on who comes back to the subject. A break without a return is only a door that slams.

One thing is different: if you are afraid of your partner, this is no quarrel about dishes. Talk to somebody you trust, without your partner, and in danger call 112.`,
      ro: `„Tu nu speli niciodată vasele.” „Iar tu nu mulțumești niciodată.” Într-un minut doi oameni obosiți se apără ca la tribunal, fără niciun judecător în sală.

Sub o asemenea ceartă se află de obicei o întrebare mai tăcută. Vezi ce fac? Mă pot baza pe tine? Sunt singur cu toate acestea? Nimeni nu o pune, pentru că ne face mici, iar un reproș ne face înalți.

## Trei propoziții pentru diseară

- „Când văd chiuveta plină, mă simt singură cu toată casa.” Este despre dumneavoastră și nimeni nu o poate contrazice.
- „Cum a fost ziua ta înainte să ajungi acasă?” Nu scuză chiuveta, dar o explică.
- „Mi-aș dori ca marțea să fie a ta.” O dorință cu o zi în ea poate fi îndeplinită.

Dacă s-a ridicat deja tonul, stabiliți o pauză de o jumătate de oră și cine revine la subiect. O pauză fără întoarcere este doar o ușă trântită.

Un lucru este diferit: dacă vă este frică de partener, nu este o ceartă despre vase. Vorbiți cu cineva de încredere, fără partener, iar în caz de pericol sunați la 112.`,
    },
  },
  {
    id: 11,
    cover: ['talk', 'clock'],
    slug: 'listen-so-that-it-counts',
    author: 'zsofia-kertesz',
    age: 48,
    tags: ['relationships'],
    title: { en: 'Listen so that it counts', ro: 'Cum să ascultați cu adevărat' },
    excerpt: {
      en: 'An exercise for two that takes twenty minutes and a kitchen timer.',
      ro: 'Un exercițiu în doi, pentru care ajung douăzeci de minute și un cronometru de bucătărie.',
    },
    text: {
      en: `Most of us don't listen, we wait for our turn. This exercise takes the turn away, and that is why it works for many couples.

Sit down without phones. One of you speaks for eight minutes about something that matters, but not about the other's faults. The other says nothing at all. No "but", no advice, no sigh.

When the timer rings, the listener says what they have heard, in their own words, and asks: "Have I got that right?" The speaker corrects one thing at most. Then you change places.

Don't discuss it afterwards. Have some tea, go for a walk. What was said needs an evening to settle.

The first time feels wooden. Laugh about it and try it again next week. If one of you leaves the room in tears each time, do it with a third person present: that is what couples therapists are for.`,
      ro: `Cei mai mulți dintre noi nu ascultăm, ci ne așteptăm rândul. Exercițiul acesta ne ia rândul, și de aceea merge la multe cupluri.

Așezați-vă fără telefoane. Unul vorbește opt minute despre ceva important, dar nu despre greșelile celuilalt. Celălalt nu spune nimic. Niciun „dar”, niciun sfat, niciun oftat.

Când sună cronometrul, cel care a ascultat spune cu propriile cuvinte ce a auzit și întreabă: „Am înțeles bine?” Cel care a vorbit corectează cel mult un lucru. Apoi schimbați locurile.

Nu discutați după aceea. Beți un ceai, faceți o plimbare. Ce s-a spus are nevoie de o seară ca să se așeze.

Prima dată pare artificial. Râdeți de asta și încercați din nou săptămâna viitoare. Dacă unul dintre voi iese de fiecare dată plângând, faceți exercițiul cu o a treia persoană de față: pentru asta există terapeuții de cuplu.`,
    },
  },
  {
    id: 12,
    cover: ['alone', 'headphones'],
    slug: 'a-teenager-who-says-nothing',
    author: 'anca-turcanu',
    age: 40,
    tags: ['family'],
    title: { en: 'A teenager who says nothing', ro: 'Un adolescent care nu spune nimic' },
    excerpt: {
      en: '"How was school?" "Fine." What you can ask instead, and when.',
      ro: '„Cum a fost la școală?” „Bine.” Ce puteți întreba în schimb și când.',
    },
    text: {
      en: `Silence at fifteen is often no wall but a door that is left ajar. It opens at odd moments: in the car, while you peel potatoes, at eleven at night when you want to sleep.

- Talk side by side, not face to face. Nobody has to look at anybody.
- Ask about things, not about feelings. "Who is the singer?" leads further than "What is wrong?"
- Tell something from your own day that went badly. Keep it short.
- If an answer comes, don't mend it. "That sounds annoying" is a whole reply.

Privacy isn't a secret plan against you. Knock, and don't read messages.

Do ask plainly when something changes for weeks: sleep, food, marks, friends who disappear, long sleeves in summer. You can't put the idea of self-harm into a child's head by asking about it. You show that it may be spoken of. Then look for help together: the family doctor, the school's counsellor or a psychologist for young people.`,
      ro: `Tăcerea la cincisprezece ani nu este adesea un zid, ci o ușă întredeschisă. Se deschide în momente ciudate: în mașină, când curățați cartofi, la unsprezece noaptea, când vreți să dormiți.

- Vorbiți unul lângă altul, nu față în față. Nimeni nu trebuie să privească pe nimeni.
- Întrebați despre lucruri, nu despre sentimente. „Cine cântă?” duce mai departe decât „Ce ai?”
- Povestiți ceva care nu v-a ieșit astăzi. Pe scurt.
- Dacă vine un răspuns, nu îl reparați. „Sună enervant” este un răspuns întreg.

Intimitatea nu este un plan secret împotriva dumneavoastră. Bateți la ușă și nu citiți mesajele.

Întrebați însă direct când ceva se schimbă timp de săptămâni: somnul, mâncarea, notele, prieteni care dispar, mâneci lungi vara. Nu îi puteți da unui copil ideea de a-și face rău întrebându-l. Îi arătați că se poate vorbi despre asta. Apoi căutați ajutor împreună: medicul de familie, consilierul școlar sau un psiholog pentru tineri.`,
    },
  },
  {
    id: 13,
    cover: ['outside', 'heart'],
    slug: 'after-you-have-shouted',
    author: 'ruxandra-ionascu',
    age: 55,
    tags: ['family', 'stress'],
    title: { en: 'After you have shouted', ro: 'După ce ați ridicat tonul' },
    excerpt: {
      en: 'No parent stays calm every evening. What counts is the way back.',
      ro: 'Niciun părinte nu rămâne calm în fiecare seară. Contează drumul înapoi.',
    },
    text: {
      en: `It was the third time that the shoes weren't on. You heard your own voice and didn't like it. Now there is silence in the hall, and a small face.

First, take care of your own body: a glass of water, both hands on the cold window sill. You can't calm anybody while you are still on fire.

Then go back, and go down to your child's height. "I shouted. That was too loud, and it wasn't your fault that I was so tired. I am sorry." No "but you". The shoes can wait for two minutes.

Children don't need parents who never break anything. They need to see how something is mended, because that is what they will do later with their friends.

In the evening, look at the moment before. Were you hungry, late, on the phone? Change that, not yourself. And if it happens on most days, or if you are afraid of what your hands might do, ask for help this week. It is one of the best things that you can do for your child.`,
      ro: `Era a treia oară când pantofii nu erau încălțați. V-ați auzit vocea și nu v-a plăcut. Acum în hol este liniște și o față mică.

Mai întâi aveți grijă de corpul dumneavoastră: un pahar cu apă, ambele mâini pe pervazul rece. Nu puteți liniști pe nimeni cât timp ardeți.

Apoi întoarceți-vă și coborâți la înălțimea copilului. „Am țipat. A fost prea tare și nu a fost vina ta că eram atât de obosită. Îmi pare rău.” Fără „dar și tu”. Pantofii pot aștepta două minute.

Copiii nu au nevoie de părinți care nu strică niciodată nimic. Au nevoie să vadă cum se repară ceva, pentru că așa vor face mai târziu cu prietenii lor.

Seara uitați-vă la clipa de dinainte. Vă era foame, erați în întârziere, la telefon? Schimbați asta, nu pe dumneavoastră. Iar dacă se întâmplă în majoritatea zilelor sau vă temeți de ce ar putea face mâinile, cereți ajutor săptămâna aceasta. Este unul dintre cele mai bune lucruri pe care le puteți face pentru copil.`,
    },
  },
  {
    id: 14,
    cover: ['mat', 'clock'],
    slug: 'ten-quiet-minutes',
    author: 'jonas-bergstrom',
    age: 62,
    tags: ['stress', 'habits'],
    title: { en: 'Ten quiet minutes', ro: 'Zece minute de liniște' },
    excerpt: {
      en: 'Meditation without a cushion, an app or an empty head.',
      ro: 'Meditație fără pernă, fără aplicație și fără mintea golită.',
    },
    text: {
      en: `People tell me that they can't meditate because they think all the time. So do I. Thinking is what a head does. We only practise noticing it.

- Sit on a chair, both feet on the floor. Set a timer to ten minutes.
- Feel where the breath moves you most: nose, chest or belly. Stay there.
- Soon you will be planning dinner. When you notice, say "thinking", and come back.
- Do that forty times. Each return is the exercise, like lifting a weight.

There is no good or bad round. If you are restless, you were restless for ten minutes and sat there all the same. That is rather a lot.

If sitting still brings up memories that frighten you, open your eyes, stand up and look around the room. Walk instead of sitting. And tell a therapist about it before you go on: quiet isn't the right medicine for everybody at every time.`,
      ro: `Oamenii îmi spun că nu pot medita pentru că se gândesc tot timpul. Și eu la fel. Mintea gândește, asta face. Noi doar exersăm să observăm.

- Așezați-vă pe un scaun, cu ambele tălpi pe podea. Puneți cronometrul la zece minute.
- Simțiți unde vă mișcă respirația cel mai mult: nasul, pieptul sau abdomenul. Rămâneți acolo.
- În curând veți plănui cina. Când observați, spuneți „gând” și întoarceți-vă.
- Faceți asta de patruzeci de ori. Fiecare întoarcere este exercițiul, ca ridicarea unei greutăți.

Nu există o rundă bună sau una proastă. Dacă ați fost neliniștit, ați fost neliniștit zece minute și ați stat totuși acolo. Este destul de mult.

Dacă liniștea aduce amintiri care vă sperie, deschideți ochii, ridicați-vă și priviți prin cameră. Plimbați-vă în loc să stați. Și vorbiți cu un terapeut înainte de a continua: liniștea nu este potrivită pentru oricine, oricând.`,
    },
  },
  {
    id: 15,
    slug: 'lonely-among-people',
    age: 90,
    tags: ['mood', 'relationships'],
    title: { en: 'Lonely among people', ro: 'Singurătate printre oameni' },
    text: {
      en: `You can be lonely in a full office and content in an empty flat. Loneliness doesn't count heads. It says that something is missing: to be known, to be needed, or simply to be greeted.

It helps to find out which. Whoever wants to be known needs one person and time. Whoever wants to be needed may like a choir, a dog shelter or a neighbour with heavy bags. And whoever wants to be greeted can begin tomorrow, at the same bakery at the same hour.

Write to one person today. Not "we should meet some time", but "I will be at the lake on Saturday at ten. Are you coming?"`,
      ro: `Puteți fi singur într-un birou plin și mulțumit într-un apartament gol. Singurătatea nu numără capete. Ea spune că lipsește ceva: să fiți cunoscut, să fie nevoie de dumneavoastră sau pur și simplu să vă salute cineva.

Ajută să aflați ce anume. Cine vrea să fie cunoscut are nevoie de un om și de timp. Cine vrea să fie util s-ar putea bucura de un cor, de un adăpost pentru câini sau de o vecină cu sacoșe grele. Iar cine vrea să fie salutat poate începe mâine, la aceeași brutărie, la aceeași oră.

Scrieți-i astăzi unui om. Nu „ar trebui să ne vedem cândva”, ci „sâmbătă la zece sunt la lac. Vii?”`,
    },
  },
  {
    id: 16,
    cover: ['talk', 'star'],
    slug: 'helping-a-friend-who-struggles',
    author: 'mateo-ferrer',
    age: 71,
    tags: ['relationships', 'first-steps'],
    title: { en: 'Helping a friend who struggles', ro: 'Cum ajutați un prieten căruia îi este greu' },
    excerpt: {
      en: 'You don’t need the right words. You need a chair, a little time and one question.',
      ro: 'Nu aveți nevoie de cuvintele potrivite. Aveți nevoie de un scaun, de puțin timp și de o întrebare.',
    },
    text: {
      en: `We stay away because we are afraid to say something wrong. For the other person it looks as if nobody had noticed.

Say what you see: "You have been quiet lately, and I've been thinking of you. How are you really?" Then be silent for longer than feels comfortable.

- Don't compare, and don't cheer up. "At least" is a poor beginning.
- Offer something small and definite: soup on Wednesday, a lift to the doctor's.
- Come back. The third visit matters more than the first.

You may ask: "Do you sometimes think of taking your life?" The question doesn't plant the thought, it lifts a weight. If the answer is yes, don't leave your friend alone, and call 112 or go to an emergency room together.

And look after yourself. You are a friend, not a treatment. You may say: "I'm here, and I would like somebody who knows more about this to be here too."`,
      ro: `Stăm deoparte pentru că ne temem să nu spunem ceva greșit. Pentru celălalt, arată ca și cum nimeni nu ar fi observat.

Spuneți ce vedeți: „Ai fost tăcut în ultima vreme și m-am gândit la tine. Cum ești, de fapt?” Apoi tăceți mai mult decât vă este comod.

- Nu comparați și nu înveseliți. „Măcar” este un început prost.
- Oferiți ceva mic și precis: o supă miercuri, un drum cu mașina la medic.
- Reveniți. A treia vizită contează mai mult decât prima.

Puteți întreba: „Te gândești uneori să îți iei viața?” Întrebarea nu sădește gândul, ci ia o greutate. Dacă răspunsul este da, nu vă lăsați prietenul singur și sunați la 112 sau mergeți împreună la camera de gardă.

Și aveți grijă de dumneavoastră. Sunteți un prieten, nu un tratament. Puteți spune: „Sunt aici și mi-aș dori să fie aici și cineva care se pricepe mai bine.”`,
    },
  },
]
