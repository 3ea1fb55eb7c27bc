/** The cards that the map's panel shows of this area. They load together, when the first of them appears. */
export { CountryIntelCard } from '../cards/CountryIntelCard';
export { CovidCard } from '../cards/CovidCard';
export { RecentEventsCard } from '../cards/RecentEventsCard';
export { RIEventCard } from '../cards/RIEventCard';
export { RisksCard } from '../cards/RisksCard';
