/** The cards that the map's panel shows of this area. They load together, when the first of them appears. */
export { CountryIntelCard } from './place/CountryIntelCard';
export { CovidCard } from './place/CovidCard';
export { RecentEventsCard } from './place/RecentEventsCard';
export { RisksCard } from './place/RisksCard';
export { RIDetailsContainer } from './RIDetailsContainer';
