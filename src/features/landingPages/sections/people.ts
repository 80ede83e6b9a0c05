import elena from '../pictures/people/elena-voicu.scene.svg'
import hana from '../pictures/people/hana-horvat.scene.svg'
import ilinca from '../pictures/people/ilinca-dobrescu.scene.svg'
import katarzyna from '../pictures/people/katarzyna-wojcik.scene.svg'
import oksana from '../pictures/people/oksana-melnyk.scene.svg'
import serban from '../pictures/people/serban-stoica.scene.svg'
import zsofia from '../pictures/people/zsofia-kertesz.scene.svg'

/** The specialists about whom clients give their opinion. */
export const people = {
  elena: { name: 'Elena Voicu', photo: elena },
  hana: { name: 'Hana Horvat', photo: hana },
  ilinca: { name: 'Ilinca Dobrescu', photo: ilinca },
  katarzyna: { name: 'Katarzyna Wójcik', photo: katarzyna },
  oksana: { name: 'Oksana Melnyk', photo: oksana },
  serban: { name: 'Șerban Stoica', photo: serban },
  zsofia: { name: 'Zsófia Kertész', photo: zsofia },
}
