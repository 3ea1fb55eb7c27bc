type ByLevel = readonly [low: string, moderate: string, medium: string, high: string, extreme: string];

/**
 * What the reports say at each level. {country}, {capital}, {second} and {third}, its next larger towns, are filled in.
 */
export const countryTexts = {
  overview: [
    'Most journeys to {country} go without trouble. The usual care is enough, in {capital} as in the country.',
    'Journeys to {country} are mostly without trouble. Protests and thefts happen in {capital} and {second}; keep an eye on the news.',
    'Travel in {country} wants some preparation. Crime and unrest are common in parts of {capital} and {second}. Arrange transport and lodging before you arrive.',
    'Travel to {country} only with good reason, and with local support. Violence, crime or poor medical care can turn a small problem into a serious one, outside {capital} above all.',
    'Don’t travel to {country}. Whoever has to be there needs armed protection, a shelter, food and water for two weeks, and a way out by land and by air.',
  ],
  political: [
    'Institutions are stable, and power changes hands by elections. The government sits in {capital}.',
    'The government in {capital} is in control. Scandals and early elections happen without danger to visitors.',
    'Parliament and government are at odds, and decisions change at short notice. Elections bring large crowds onto the streets of {capital}.',
    'Power lies with few people. Critics are arrested, and the government can shut down the internet and close borders overnight.',
    'The government controls only a part of the country. Armed groups rule the rest, and who is in charge can change within days.',
  ],
  conflict: [
    'There is no armed conflict.',
    'There is no armed conflict. A dispute over a border or a region is carried on with words.',
    'Armed clashes happen in remote regions, far from {capital}. Keep 30 kilometres away from contested borders.',
    'Fighting goes on in several regions and can reach main roads. Ask about every road on the day when you use it.',
    'War or civil war. Shelling and air strikes hit towns without warning, {capital} included.',
  ],
  terrorism: [
    'An attack is unlikely.',
    'Single attackers can strike. Stations, markets and stadiums are guarded.',
    'Attacks have happened in recent years, mostly on public places in {capital} and {second}. Keep visits to crowded places short.',
    'Attacks on hotels, places of worship and officials are likely. Stay at places with guarded gates and set-back buildings.',
    'Attacks happen every week. Foreigners are kidnapped for ransom, also in daylight.',
  ],
  unrest: [
    'Demonstrations are rare, announced and peaceful.',
    'Demonstrations are common in {capital} and {second} and mostly peaceful. Strikes stop trains and flights on single days.',
    'Demonstrations can turn violent within minutes. Avoid them, and squares in front of public buildings.',
    'Riots and roadblocks happen often, and security forces use live ammunition. Keep food and cash for several days.',
    'Public order has broken down in many places. Looting follows each clash.',
  ],
  crime: [
    'Crime is rare. Look after your bag in stations and at sights.',
    'Thieves work in crowded trains, at sights and in cafés, in {capital} above all. Violence against visitors is rare.',
    'Robberies happen after dark in parts of {capital} and {second}. Use booked taxis, and leave jewellery at home.',
    'Armed robbery, carjacking and express kidnapping are common. Don’t resist; carry a little money to hand over.',
    'Armed gangs control whole quarters. Don’t go out alone or on foot at any hour.',
  ],
  law: [
    'Courts work and are independent. Carry a photo identity card.',
    'Courts work, if slowly. Carry your passport or a copy of it.',
    'Rules are applied unevenly. Taking pictures of bridges, barracks and police is forbidden; drug offences bring long sentences.',
    'People are held without charge, sometimes for weeks. Ask for your embassy at once, and sign nothing that you can’t read.',
    'There is no working legal system. Local commanders decide.',
  ],
  corruption: [
    'Officials don’t take money, and offering it is a crime.',
    'Visitors hardly meet corruption.',
    'Some officials hint at a payment. Ask politely for a receipt.',
    'Bribes are asked for at roadblocks and counters. Have your papers complete, and patience.',
    'Nothing moves without payments. They also finance armed groups.',
  ],
  security: [
    'The police are helpful and come within minutes. Many officers speak English.',
    'The police are reliable. A report can take some hours.',
    'The police are short of staff and cars. Report thefts all the same: insurers want the paper.',
    'The police come late or not at all. Keep the number of a private guard service.',
    'Don’t count on the police. Roadblocks may be manned by armed groups in uniforms.',
  ],
  transport: [
    'Public transport and roads are safe. Book long-distance trains early.',
    'Public transport is good in {capital}; on country roads expect fast driving.',
    'Roads are poor outside the towns, and buses are badly kept. Don’t drive after dark.',
    'Drive in daylight only, with two cars and a local driver. Many airlines here don’t meet international rules.',
    'Move only in protected convoys, and only when it can’t be avoided. Roads are mined or under fire.',
  ],
  safety: [
    'Women travel alone without trouble. Let somebody know when you go to the mountains or out to sea.',
    'Women travel alone without much trouble. Watch your drink in bars.',
    'Women should not go out alone after dark. Keep hotel doors locked, also by day.',
    'Vary your ways and times. Rooms between the second and the fifth floor are the safest.',
    'Stay with your group at all times, and agree on a word that means danger.',
  ],
} satisfies Record<string, ByLevel>;

export type CountryText = keyof typeof countryTexts;
