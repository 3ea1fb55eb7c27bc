import { composeEventText } from './composeEventText';

const warning = {
  alertType: 'WeatherGeneral',
  messageType: 'Update',
  eventDescription: 'River Flood Warning',
  headlineText: 'River Flood Warning is in effect',
  flood: { floodImmediateCause: 'Excessive Rainfall' },
  responseTypes: [{ responseType: 'Avoid', responseTypeCode: 1 }],
  texts: [{ languageCode: 'en', description: 'Stay on high ground.' }],
};

it.each([
  [
    'a weather warning',
    warning,
    [
      'Update River Flood Warning Issued.',
      'River Flood Warning is in effect, due to Excessive Rainfall.',
      'Avoid the area.',
      'Stay on high ground.',
    ],
  ],
  [
    'one without cause, response and text',
    { ...warning, flood: null, responseTypes: [], texts: undefined, source: 'Weather Service' },
    ['Update River Flood Warning Issued.', 'River Flood Warning is in effect.', 'Issued by Weather Service'],
  ],
  ['a community event', { ...warning, alertType: 'ArdenixGeneral', message: 'Boil water.' }, ['Boil water.']],
])('puts together what is said of %s', (_case, event, texts) => {
  expect(composeEventText(event).map(([, text]) => text)).toEqual(texts);
});
