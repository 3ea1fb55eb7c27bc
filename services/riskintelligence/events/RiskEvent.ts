import { clock } from '../../gateway/clock';

/** Something that happens in a town. Times are seconds since 1970. */
export interface RiskEvent {
  id: string;
  title: string;
  description: string;
  severity: string;
  category: string;
  label: string;
  latitude: number;
  longitude: number;
  place: string;
  /** ISO 3166-1 alpha-2 in lower case */
  country: string;
  start: number;
  until: number;
  updated: number;
  sources: { id: string; name: string; articles: { id: string; title: string; url: string }[] }[];
}

export type RiskEventFacts = Pick<RiskEvent, 'id' | 'title'> & Partial<RiskEvent>;

const hour = 3600;

/** What is left out is as usual: a protest in London that began now and goes on for two hours. */
export const completeRiskEvent = (facts: RiskEventFacts): RiskEvent => {
  const start = facts.start ?? Math.floor(clock.now() / 1000);
  return {
    description: '',
    severity: 'moderate',
    category: 'protest',
    label: 'Protest',
    latitude: 51.5085,
    longitude: -0.1257,
    place: 'London',
    country: 'gb',
    start,
    until: start + 2 * hour,
    updated: start,
    sources: [],
    ...facts,
  };
};

export const isUrgent = ({ severity }: RiskEvent): boolean =>
  ['high', 'extreme', 'emergency'].includes(severity);
