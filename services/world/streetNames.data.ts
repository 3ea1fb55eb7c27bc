/** Streets that nearly every town has, in the language of the country. */
export const streetNames: Record<string, string[]> = {
  en: ['Main Street', 'Station Road', 'Church Street', 'Park Avenue', 'Mill Lane', 'Market Street'],
  de: ['Hauptstraße', 'Bahnhofstraße', 'Schulstraße', 'Gartenstraße', 'Lindenallee', 'Marktplatz'],
  fr: ['Rue de la Gare', 'Rue du Moulin', 'Place du Marché', 'Avenue des Tilleuls', 'Rue de l’Église'],
  es: ['Calle Mayor', 'Calle del Sol', 'Plaza de la Constitución', 'Avenida del Parque', 'Calle Nueva'],
  it: ['Via Roma', 'Via Garibaldi', 'Piazza del Duomo', 'Via della Stazione', 'Viale dei Tigli'],
  pt: ['Rua Direita', 'Rua da Estação', 'Avenida Central', 'Rua do Mercado', 'Largo da Igreja'],
  nl: ['Dorpsstraat', 'Stationsweg', 'Kerkstraat', 'Molenweg', 'Marktplein'],
};
