/** The cities with a report of their own: IATA code and number in the gazetteer. */
export const cityCodes: Readonly<Record<string, number>> = {
  ABJ: 2293538, // Abidjan
  AUH: 292968, // Abu Dhabi
  ABV: 2352778, // Abuja
  ACC: 2306104, // Accra
  ADD: 344979, // Addis Ababa
  ALG: 2507480, // Algiers
  ALA: 1526384, // Almaty
  AMM: 250441, // Amman
  AMS: 2759794, // Amsterdam
  ANK: 323786, // Ankara
  TNR: 1070940, // Antananarivo
  ASB: 162183, // Ashgabat
  ASM: 343300, // Asmara
  ASU: 3439389, // Asunción
  ATH: 264371, // Athens
  AKL: 2193733, // Auckland
  BGW: 98182, // Baghdad
  BAK: 587084, // Baku
  BKO: 2460596, // Bamako
  BWN: 1820906, // Bandar Seri Begawan
  BLR: 1277333, // Bengaluru
  BKK: 1609350, // Bangkok
  BGF: 2389853, // Bangui
  BJL: 2413876, // Banjul
  BCN: 3128760, // Barcelona
  BAQ: 3689147, // Barranquilla
  BJS: 1816670, // Beijing
  BEY: 276781, // Beirut
  BEG: 792680, // Belgrade
  BZE: 3582677, // Belize City
  BCV: 3582672, // Belmopan
  BER: 2950159, // Berlin
  BHX: 2655603, // Birmingham
  FRU: 1528675, // Bishkek
  OXB: 2374775, // Bissau
  BOG: 3688689, // Bogotá
  BOD: 3031582, // Bordeaux
  BOS: 4930956, // Boston
  BTS: 3060972, // Bratislava
  BZV: 2260535, // Brazzaville
  BGI: 3374036, // Bridgetown
  BNE: 2174003, // Brisbane
  BRU: 2800866, // Brussels
  BUH: 683506, // Bucharest
  BUD: 3054643, // Budapest
  BAI: 3435910, // Buenos Aires
  BJM: 425378, // Bujumbura
  CAI: 360630, // Cairo
  CBR: 2172517, // Canberra
  CPT: 3369157, // Cape Town
  CCS: 3646738, // Caracas
  CMN: 2553604, // Casablanca
  CAY: 3382160, // Cayenne
  MAA: 1264527, // Chennai
  CHI: 4887398, // Chicago
  KIV: 618426, // Chisinau
  CKG: 1814906, // Chongqing
  CMB: 1248991, // Colombo
  CKY: 2422465, // Conakry
  CPH: 2618425, // Copenhagen
  COO: 2394819, // Cotonou
  DKR: 2253354, // Dakar
  DFW: 4684888, // Dallas
  DAM: 170654, // Damascus
  DAR: 160263, // Dar es Salaam
  DEL: 1273294, // Delhi
  DPS: 1645528, // Denpasar
  DEN: 5419384, // Denver
  DAC: 1185241, // Dhaka
  DIL: 1645457, // Dili
  JIB: 223817, // Djibouti
  DOH: 290030, // Doha
  DXB: 292223, // Dubai
  DUB: 2964574, // Dublin
  DUR: 1007311, // Durban
  DYU: 1221874, // Dushanbe
  FEZ: 2548885, // Fès
  FRA: 2925533, // Frankfurt am Main
  FNA: 2409306, // Freetown
  GBE: 933773, // Gaborone
  GVA: 2660646, // Genève
  GEO: 3378644, // Georgetown
  GLA: 2648579, // Glasgow
  GOT: 2711537, // Göteborg
  CAN: 1809858, // Guangzhou
  GUA: 3598132, // Guatemala City
  HAM: 2911298, // Hamburg
  HAN: 1581130, // Hanoi
  HRE: 890299, // Harare
  HRB: 2037013, // Harbin
  HAV: 3553478, // Havana
  HEL: 658225, // Helsinki
  SGN: 1566083, // Ho Chi Minh City
  HKG: 1819729, // Hong Kong
  HOU: 4699066, // Houston
  HYD: 1269843, // Hyderabad
  IRB: 248946, // Irbid
  ISB: 1176615, // Islamabad
  IST: 745044, // Istanbul
  JKT: 1642911, // Jakarta
  JED: 105343, // Jeddah
  JRS: 281184, // Jerusalem
  JNB: 993800, // Johannesburg
  JHB: 1732752, // Johor Bahru
  JUB: 373303, // Juba
  EBB: 232422, // Kampala
  KHI: 1174872, // Karachi
  KTM: 1283240, // Kathmandu
  KRT: 379252, // Khartoum
  KGL: 202061, // Kigali
  KIN: 3489854, // Kingston
  FIH: 2314302, // Kinshasa
  CCU: 1275004, // Kolkata
  KUL: 1735161, // Kuala Lumpur
  KWI: 285787, // Kuwait City
  IEV: 703448, // Kyiv
  LPB: 3911925, // La Paz
  LOS: 2332459, // Lagos
  LHE: 1172451, // Lahore
  LBA: 2644688, // Leeds
  LBV: 2399697, // Libreville
  LLW: 927967, // Lilongwe
  LIM: 3936456, // Lima
  LIS: 2267057, // Lisbon
  LPL: 2644210, // Liverpool
  LJU: 3196359, // Ljubljana
  LFW: 2365267, // Lomé
  LON: 2643743, // London
  LAX: 5368361, // Los Angeles
  LAD: 2240449, // Luanda
  FBM: 922704, // Lubumbashi
  LUN: 909137, // Lusaka
  LYS: 2996944, // Lyon
  MAD: 3117735, // Madrid
  SSG: 2309527, // Malabo
  MLE: 1282027, // Male
  MMA: 2692969, // Malmö
  MGA: 3617763, // Managua
  BAH: 290340, // Manama
  MAN: 2643123, // Manchester
  MNL: 1701668, // Manila
  MPM: 1040652, // Maputo
  RAK: 2542997, // Marrakesh
  MRS: 2995469, // Marseille
  MSU: 932505, // Maseru
  MBA: 934985, // Mbabane
  MEL: 2158177, // Melbourne
  MEX: 3530597, // Mexico City
  MIA: 4164138, // Miami
  MIL: 3173435, // Milan
  MSQ: 625144, // Minsk
  MGQ: 53654, // Mogadishu
  MLW: 2274895, // Monrovia
  MTY: 3995465, // Monterrey
  MVD: 3441575, // Montevideo
  YMQ: 6077243, // Montréal
  YVA: 921772, // Moroni
  MOW: 524901, // Moscow
  BOM: 1275339, // Mumbai
  MUC: 2867714, // Munich
  MCT: 287286, // Muscat
  NDJ: 2427123, // N'Djamena
  NBO: 184745, // Nairobi
  NAP: 3172394, // Naples
  NAS: 3571824, // Nassau
  NYT: 6611854, // Nay Pyi Taw
  NYC: 5128581, // New York City
  NIM: 2440485, // Niamey
  NIC: 146268, // Nicosia
  NKC: 2377450, // Nouakchott
  NOU: 2139521, // Nouméa
  TSE: 1526273, // Nur-Sultan
  OSL: 3143244, // Oslo
  YOW: 6094817, // Ottawa
  OUA: 2357048, // Ouagadougou
  PTY: 3703443, // Panamá
  PBM: 3383330, // Paramaribo
  PAR: 2988507, // Paris
  PEN: 1735106, // George Town
  PER: 2063523, // Perth
  PNH: 1821306, // Phnom Penh
  HKT: 1151254, // Phuket
  TGD: 3193044, // Podgorica
  PAP: 3718426, // Port-au-Prince
  MRU: 934154, // Port Louis
  POM: 2088122, // Port Moresby
  POS: 3573890, // Port of Spain
  RAI: 3374333, // Praia
  PRG: 3067696, // Prague
  PRN: 786714, // Pristina
  UIO: 3652462, // Quito
  RBA: 2538475, // Rabat
  RIX: 456172, // Riga
  RIO: 3451190, // Rio de Janeiro
  RUH: 108410, // Riyadh
  ROM: 3169070, // Rome
  LED: 498817, // Saint Petersburg
  RUN: 935264, // Saint-Denis
  SFO: 5391959, // San Francisco
  SJO: 3621849, // San José
  SJU: 4568127, // San Juan
  SAL: 3583361, // San Salvador
  SAH: 71137, // Sanaa
  SCL: 3871336, // Santiago
  SDQ: 3492908, // Santo Domingo
  SAO: 3448439, // São Paulo
  TMS: 2410763, // São Tomé
  SJJ: 3191281, // Sarajevo
  SEL: 1835848, // Seoul
  SHA: 1796236, // Shanghai
  SHJ: 292672, // Sharjah
  SSH: 349340, // Sharm el-Sheikh
  SZX: 1795565, // Shenzhen
  SIN: 1880252, // Singapore
  SKP: 785842, // Skopje
  SOF: 727011, // Sofia
  STO: 2673730, // Stockholm
  SUB: 1625822, // Surabaya
  SUV: 2198148, // Suva
  SYD: 2147714, // Sydney
  TPE: 1668341, // Taipei
  TLL: 588409, // Tallinn
  TPA: 4174757, // Tampa
  TMP: 634963, // Tampere
  TAS: 1512569, // Tashkent
  TGU: 3600949, // Tegucigalpa
  THR: 112931, // Tehran
  TLV: 293397, // Tel Aviv
  SKG: 734077, // Thessaloníki
  THI: 1252416, // Thimphu
  TSN: 1792947, // Tianjin
  TIA: 3183875, // Tirana
  TYO: 1850147, // Tokyo
  YTO: 6167865, // Toronto
  TIP: 2210247, // Tripoli
  TUN: 2464470, // Tunis
  TRN: 3165524, // Turin
  ULN: 2028462, // Ulan Bator
  MLA: 2562305, // Valletta
  YVR: 6173331, // Vancouver
  SEZ: 241131, // Victoria
  VIE: 2761369, // Vienna
  VTE: 1651944, // Vientiane
  VNO: 593116, // Vilnius
  WAW: 756135, // Warsaw
  WAS: 4140963, // Washington, D.C.
  WLG: 2179537, // Wellington
  WDH: 3352136, // Windhoek
  RGN: 1298824, // Yangon
  YAO: 2220957, // Yaoundé
  EVN: 616052, // Yerevan
  ZAG: 3186886, // Zagreb
  ZRH: 2657896, // Zürich
};
