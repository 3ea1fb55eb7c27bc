/** Dangers of nature by the letter that the country table has for them. */
export const naturalDangers: Readonly<Record<string, [name: string, advice: string]>> = {
  e: [
    'Earthquakes',
    'Go under a strong table when the ground shakes, and outdoors only when it has stopped.',
  ],
  v: ['Volcanoes', 'Ash can close airports for days. Keep to the distances that the authorities set.'],
  f: [
    'Floods',
    'Heavy rain floods roads and underpasses within an hour. Don’t drive through standing water.',
  ],
  c: [
    'Tropical cyclones',
    'The season lasts about half a year. Know the nearest shelter and keep water for three days.',
  ],
  t: ['Tsunamis', 'After a strong earthquake at the coast go uphill at once, without waiting for a warning.'],
  d: [
    'Drought and heat',
    'Water can be turned off for hours. Drink before you are thirsty, and rest at midday.',
  ],
  w: [
    'Wildfires',
    'Fires spread faster than people run. Keep your car fuelled and pointed towards the exit.',
  ],
  s: ['Snow and frost', 'Passes close without notice. Carry blankets, and chains for the tyres.'],
  l: ['Landslides', 'Slopes give way after long rain, often on the only road. Ask before you set out.'],
  g: ['Gales', 'Bridges, ferries and coast roads close when the wind is strong.'],
};

/** Diseases likewise. */
export const diseases: Readonly<Record<string, [name: string, advice: string]>> = {
  m: ['Malaria', 'Ask a doctor about tablets six weeks before the journey, and sleep under a net.'],
  d: ['Dengue fever', 'The mosquitoes bite by day. Wear long sleeves and use a repellent.'],
  y: ['Yellow fever', 'You need a vaccination; officials ask for the certificate at the border.'],
  w: ['Unsafe water', 'Drink bottled or boiled water only, without ice, and peel fruit yourself.'],
  r: [
    'Rabies',
    'Keep away from dogs and monkeys. Wash a bite for fifteen minutes and see a doctor on the same day.',
  ],
  a: ['Altitude sickness', 'Above 2,500 metres climb slowly. Go down at once when headache and nausea grow.'],
  p: ['Polluted air', 'On bad days stay indoors or wear a mask that filters fine dust.'],
  t: ['Ticks', 'They carry Lyme disease and encephalitis. Look for them after every walk.'],
};

/** Countries where traffic keeps to the left. */
export const drivesOnTheLeft =
  'ai ag au bs bd bb bm bt bw bn ck cy dm fj gd gg gy hk in id ie jm jp ke ki ky ls mo mw my mt mu ms mz na nr np nz nf pk pg pn kn lc vc ws sc sg sb za lk sr sz th tl to tt tc tv ug gb vg vi zm zw fk'.split(
    ' ',
  );
