/** How an event is drawn. */
export interface EventIconEntry {
  /** The picture on the map, a key of `images`. */
  name: string;
  /** The same picture on a card, a key of `EventCardIcons`. */
  path: string;
}
