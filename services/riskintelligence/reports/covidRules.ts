/*
 * Turns a strictness of 0, 1 or 2 into the texts and values of a COVID-19 report, in three parts:
 * within the country, in one region and at the border. Each builder first binds pickBy to its
 * strictness, then lets it choose one of three alternatives for field after field. Home and entry
 * take the strictness from the caller, so both describe the same situation, while a region draws
 * its own from its id. Dates come from the dayAgo function that is passed in, so nothing here
 * reads a clock.
 */
import { chance } from '../../world/chance';
import type { WorldPlace } from '../../world/worldPlace';
import { list, paragraph } from './html';

/**
 * Takes whole days back from today. A negative number gives a date to come: dayAgo(-20) is twenty
 * days ahead.
 */
type DayAgo = (days: number) => string;

/** From 0, open to everybody, to 2, nearly closed. */
type Strictness = number;

/**
 * Binds the strictness once, so that each field only lists its three alternatives in the order
 * open, some, strict. With strictness 2, by(0, 12, 6) gives 6. The ?? also catches a chosen null,
 * so a null in the second or third place yields the first value; put null there only if the first
 * is null too. 0 and an empty string are kept.
 */
const pickBy =
  (strictness: Strictness) =>
  <One>(open: One, some: One, strict: One): One =>
    [open, some, strict][strictness] ?? open;

/**
 * Gives a text and its date together. With null as the text both fields become null, so no rule
 * carries a date without words. The text goes through paragraph, so pass it plain: markup in it
 * would be escaped.
 */
const dated = (dayAgo: DayAgo, days: number) => (text: string | null) => ({
  text: text && paragraph(text),
  last_update: text && dayAgo(days),
});

/** What holds within the country. */
export const describeHome = (strictness: Strictness, site: string, dayAgo: DayAgo) => {
  const by = pickBy(strictness);
  // Every dated rule of the country shares these 12 days; policy.last_update below repeats the
  // number and has to change with it.
  const rule = dated(dayAgo, 12);
  // The end date exists only while there are restrictions: strictness 0 gives null, 1 and 2 give a
  // day twenty days ahead. additional_sections follows the same test and is an empty list at 0.
  return {
    policy: {
      text: list([
        [
          'Masks',
          by('welcome, but nowhere required', 'required in hospitals and care homes', 'required indoors'),
        ],
        ['Meetings', by('without limits', 'up to 500 people indoors', 'up to 10 people')],
        ['Shops', by('open', 'open', 'open until 20:00')],
      ]),
      start_date: dayAgo(70),
      end_date: strictness ? dayAgo(-20) : null,
      last_update: dayAgo(12),
      source_url: `${site}/rules`,
      current_status: by('No restrictions', 'Some restrictions', 'Strict restrictions'),
    },
    domestic_situation: {
      domestic_travel: rule(
        by(
          'You can travel freely.',
          'Long-distance trains ask for masks.',
          'Travel between regions needs a reason.',
        ),
      ),
      areas_on_lockdown: rule(by(null, null, 'Care homes receive no visitors.')),
      areas_under_curfew: rule(by(null, null, 'Nobody may be out between 23:00 and 5:00.')),
      other_domestic_restrictions: rule(
        by(null, 'Keep a distance of 1.5 metres in offices.', 'Offices are half full at most.'),
      ),
      additional_sections: strictness ? [rule('Restaurants ask guests for their names.')] : [],
    },
  };
};

/** What holds in one region; it may be stricter than the country. */
export const describeRegionRules = ({ id, name }: WorldPlace, site: string, dayAgo: DayAgo) => {
  // Cuts the draw into three equal parts: 0.2 gives 0, 0.5 gives 1 and 0.9 gives 2. The country's
  // strictness has no part in it.
  const by = pickBy(Math.floor(chance(`region ${id}`) * 3));
  const rule = dated(dayAgo, 8);
  // rule(null) keeps a field in the answer with both of its values null, so a region has the same
  // keys at each strictness. The caller spreads this object after the region's id, name and code,
  // so a new key must not repeat one of those.
  return {
    masks: rule(
      by(null, `Buses and trains in ${name} ask for masks.`, `${name} asks for masks in all buildings.`),
    ),
    policy: { current_status: by('As in the country', 'Some rules of its own', 'Strict rules of its own') },
    testing: rule(by(null, 'Visitors of hospitals are tested.', 'Pupils are tested twice a week.')),
    infections: { source_url: `${site}/regions/${encodeURIComponent(id)}` },
    resources: { hotline: by('116 117', '116 117', '115') },
    internal_travel: rule(
      by('You can travel freely.', 'You can travel freely.', 'Day trips into the region are forbidden.'),
    ),
    areas_on_lockdown: rule(null),
    areas_under_curfew: rule(null),
    entry_and_borders: rule(null),
    other_internal_restrictions: rule(
      by(null, 'Markets are limited to one visitor for each 10 square metres.', 'Bars are closed.'),
    ),
    health_travel_documentations: rule(null),
    domestic_quarantine_on_arrival: rule(null),
    tracing_app: { text: null, ios_urls: [], android_urls: [], last_update: null, need_app: 'No' },
  };
};

/** What holds at the border. */
export const describeEntry = (strictness: Strictness, site: string, dayAgo: DayAgo) => {
  const by = pickBy(strictness);
  const rule = dated(dayAgo, 9);
  // Shared by need_app and entry_ban, which therefore turn to 'Yes' together, and only at
  // strictness 2.
  const yes = by('No', 'No', 'Yes');
  // Where rule is spread, text and last_update stand beside the other fields of the section
  // instead of in an object of their own. The links to the application appear from strictness 1,
  // although it is needed only at 2. through_date uses the same twenty days and the same test as
  // end_date in describeHome, so the two dates agree.
  return {
    masks: {
      ...rule('Airlines decide whether you wear a mask on board.'),
      requirement: by('Not required', 'Recommended', 'Required'),
    },
    testing: {
      ...rule(
        by(
          null,
          'Unvaccinated travellers show a negative test.',
          'All travellers show a negative test and are tested again on arrival.',
        ),
      ),
      when: by('Never', 'Before departure', 'Before departure and on arrival'),
      rules: `${site}/testing; ${site}/laboratories`,
      need_test: by('No', 'Yes', 'Yes'),
      test_type: by('', 'PCR or antigen test', 'PCR test'),
      exemptions: by(null, 'Vaccinated travellers', 'Crews of aircraft'),
      minimum_age: by(0, 12, 6),
      requirement: by('Not required', 'Required for some', 'Required'),
      test_validity: { hours: by(0, 72, 48), before: 'Departure' },
      arrival_test_days: by(null, null, 1),
    },
    tracing_app: {
      ...rule(
        by(
          null,
          'The application warns you after a risky meeting.',
          'Without the application nobody enters.',
        ),
      ),
      need_app: yes,
      ios_urls: strictness ? [`${site}/app/ios`] : [],
      android_urls: strictness ? [`${site}/app/android`] : [],
    },
    vaccination: {
      ...rule(by(null, 'Vaccinated travellers need no test.', 'Only vaccinated travellers may enter.')),
      source_url: `${site}/vaccination`,
      requirement: by('Not required', 'Recommended', 'Required'),
      qualified_vaccines: ['Comirnaty', 'Spikevax', 'Nuvaxovid'],
      accepted_certificates: 'Paper and digital certificates',
      vaccinated_travellers: {
        policy: by('No difference', 'No test', 'Entry with a test'),
        exemptions: null,
      },
    },
    exit_country: {
      ...rule(null),
      exit_ban: 'No',
      requirement: 'None',
      exit_requirements: `${site}/departure`,
    },
    entry_and_borders: {
      ...rule(
        by(
          'The borders are open.',
          'The borders are open to most travellers.',
          'The borders are open to residents and business travellers.',
        ),
      ),
      entry_ban: yes,
      exemptions: by(null, null, 'Residents, families and business travellers'),
      entry_rules: `${site}/entry`,
      through_date: strictness ? dayAgo(-20) : null,
      land_border_ban: by(null, null, 'Open from 6:00 to 22:00'),
      banned_countries: [],
      maritime_border_ban: by('No', 'No', 'Cruise ships'),
    },
    international_flights: { ...rule(null), is_banned: 'No', through_date: null },
    quarantine_on_arrival: {
      ...rule(by(null, null, 'Stay at your address for five days.')),
      days: by(0, 0, 5),
      type: by('None', 'None', 'At home or in a hotel'),
      rules: `${site}/quarantine`,
      who_needs: by('Nobody', 'Nobody', 'Travellers without a vaccination'),
      mandate_list: '',
      required_countries: [],
    },
    health_travel_documentations: {
      ...rule(by(null, 'Fill in the form before you board.', 'Fill in the form before you board.')),
      health_document: by(null, `${site}/form`, `${site}/form`),
      travel_document: `${site}/documents`,
      need_documentations: by('No', 'Yes', 'Yes'),
    },
    other_international_travel_restrictions: rule(null),
  };
};
