type Row = [street: string, city: string, country: string, lat: number, lng: number]

const rows: Row[] = [
  ['Strada Plantelor 27', 'București', 'RO', 44.4352, 26.1198],
  ['Bulevardul Decebal 12', 'București', 'RO', 44.4296, 26.1382],
  ['Bulevardul Basarabia 40', 'București', 'RO', 44.4329, 26.1495],
  ['Strada Baba Novac 9', 'București', 'RO', 44.4262, 26.1478],
  ['Strada Liviu Rebreanu 6', 'București', 'RO', 44.4228, 26.1552],
  ['Strada Popa Nan 82', 'București', 'RO', 44.4337, 26.1262],
  ['Strada Mântuleasa 14', 'București', 'RO', 44.4361, 26.1141],
  ['Calea Victoriei 101', 'București', 'RO', 44.4436, 26.0931],
  ['Bulevardul Eroilor 14', 'Cluj-Napoca', 'RO', 46.7699, 23.5936],
  ['Strada Horea 31', 'Cluj-Napoca', 'RO', 46.7781, 23.5869],
  ['Strada Castelului 52', 'Brașov', 'RO', 45.6405, 25.5921],
  ['Strada Lăpușneanu 7', 'Iași', 'RO', 47.1672, 27.5781],
  ['Strada Alba Iulia 2', 'Timișoara', 'RO', 45.7546, 21.2262],
  ['Lindenstraße 18', 'Berlin', 'DE', 52.5023, 13.3951],
  ['12 Rue des Lilas', 'Paris', 'FR', 48.8785, 2.3961],
  ['Calle de la Luna 5', 'Madrid', 'ES', 40.4219, -3.7049],
  ['Ulica Długa 22', 'Kraków', 'PL', 50.0691, 19.9374],
  ['Ilica 48', 'Zagreb', 'HR', 45.8127, 15.9681],
  // Two special cases: the first has no city, and the second is a place for which no address can be found.
  ['Cabana Babele', '', 'RO', 45.4057, 25.4711],
  ['Black Sea', '', '', 43.9, 30.5],
]

/** All addresses that the stand-in for the maps service can find. */
export const addresses = rows.map(([street, city, country, lat, lng]) => ({
  street,
  city,
  country,
  lat,
  lng,
}))
