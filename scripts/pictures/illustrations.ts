import {
  bell,
  box,
  circle,
  cloud,
  ground,
  line,
  moved,
  phone,
  pin,
  shape,
  spark,
  textLines,
  tick,
  tone,
} from './shapes';

/** The size of a drawing and what is in it. */
export type Scene = readonly [width: number, height: number, drawing: string];

const notification = (y: number): string =>
  box([10, y, 50, 22], tone.ground, 5) + circle(19, y + 11, 5, tone.blue) + textLines(28, y + 6, [26, 18]);

const onboardingNotification = [
  ground(240, 200),
  moved(20, 38, cloud()),
  moved(184, 30, cloud(), 0.9),
  moved(62, 42, phone(notification(22) + notification(50) + notification(78)), 1.14),
  moved(112, 62, bell(tone.sun, '#DD9A22'), 1.2),
  circle(174, 72, 15, tone.white),
  circle(174, 72, 12.5, tone.red),
  line('M174 66V73', tone.white, 3.4),
  circle(174, 78.5, 1.9, tone.white),
  line('M194 96C198 104 198 114 194 122M204 90C210 102 210 116 204 128', tone.blue, 4),
].join('');

const foldedMap =
  shape('M0 14L44 0L88 14L132 0V84L88 98L44 84L0 98Z', tone.white) +
  shape('M44 0L88 14V98L44 84Z', tone.pale) +
  shape('M132 0L88 14V98L132 84Z', '#F4F9FD') +
  shape('M0 60C14 50 26 62 44 54V84L0 98Z', '#CFE6B4') +
  shape('M88 34C104 44 118 28 132 36V0L88 14Z', '#CFE6B4') +
  line('M8 40L44 26L88 62L124 50', tone.sky, 5);

const onboardingLocation = [
  ground(240, 200),
  moved(26, 34, cloud()),
  moved(178, 48, cloud(), 0.8),
  moved(48, 78, foldedMap, 1.1),
  line('M74 160C90 138 104 168 122 146', tone.navy, 3, '1 7'),
  `<ellipse cx="128" cy="138" rx="17" ry="5" fill="${tone.navy}" opacity="0.25"/>`,
  moved(96, 52, pin(tone.red), 1.6),
].join('');

/** An envelope, 76 by 52, open and with a sheet in it. */
const openEnvelope = (sheet: string): string =>
  shape('M0 22L38 -6L76 22V64a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4Z', tone.blue) +
  box([11, 2, 54, 50], tone.white, 3) +
  sheet +
  shape('M0 22L38 48L76 22V64a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4Z', tone.sky) +
  shape('M1.500 67L38 40L74.500 67A4 4 0 0 1 72 68H4A4 4 0 0 1 1.500 67Z', '#A9D2EF');

const emptyAlert = [
  ground(130, 110),
  moved(27, 27, openEnvelope(textLines(20, 12, [36, 28, 34]))),
  tick(101, 32, 12),
  spark(18, 34, 6),
  spark(113, 68, 5, tone.sky),
].join('');

const offlinePage = [
  ground(220, 170),
  moved(38, 34, cloud(tone.sky), 3.4),
  moved(74, 46, line('M4 22C22 5 50 5 68 22M15 34C28 22 44 22 57 34M26 46C32 41 40 41 46 46', tone.white, 7)),
  circle(110, 105, 5.5, tone.white),
  line('M66 34L152 122', tone.ground, 15),
  line('M66 34L152 122', tone.red, 7),
  spark(186, 62, 7, tone.pale),
  line('M84 140H136', tone.pale, 6),
].join('');

/** A service that doesn't answer. */
const loadFailed = [
  ground(180, 150),
  moved(24, 34, cloud(tone.sky), 3.2),
  circle(78, 74, 3.4, tone.navy),
  circle(100, 74, 3.4, tone.navy),
  line('M78 92C84 85 94 85 100 92', tone.navy, 3.6),
  circle(138, 104, 19, tone.white),
  circle(138, 104, 16, tone.red),
  line('M138 96V105', tone.white, 4),
  circle(138, 111.5, 2.3, tone.white),
  line('M56 126H112', tone.pale, 5),
  spark(150, 42, 6, tone.pale),
].join('');

const noResults = [
  ground(180, 150),
  box([44, 24, 72, 94], tone.white, 7),
  textLines(56, 38, [48, 36, 42, 28]),
  textLines(56, 86, [22, 30]),
  line('M126 106L146 128', tone.navy, 11),
  circle(108, 84, 31, tone.navy),
  circle(108, 84, 24, '#D9ECF9'),
  circle(99, 79, 3, tone.navy),
  circle(117, 79, 3, tone.navy),
  line('M98 95C103 89 113 89 118 95', tone.navy, 3.4),
  spark(34, 48, 6),
].join('');

/** A person's head and shoulders in a round frame of radius 44 around its place. */
const person = (id: string, coat: string): string =>
  `<clipPath id="${id}"><circle r="44"/></clipPath><g clip-path="url(#${id})">` +
  circle(0, 0, 44, tone.pale) +
  shape('M-46 50C-46 26 -22 17 0 17S46 26 46 50Z', coat) +
  shape('M-8 8H8V20C8 26 -8 26 -8 20Z', '#E0AE86') +
  circle(0, -6, 18, tone.skin) +
  shape(
    'M-19 -4C-23 -26 -8 -30 2 -29C16 -28 22 -18 19 -4C16 -12 10 -16 2 -16C-8 -15 -16 -14 -19 -4Z',
    tone.navy,
  ) +
  '</g>';

const confetti = (places: readonly (readonly [number, number, string])[]): string =>
  places
    .map(([x, y, colour], index) =>
      moved(x, y, `<rect width="9" height="4" rx="2" fill="${colour}" transform="rotate(${index * 47})"/>`),
    )
    .join('');

const userSuccess = [
  ground(200, 170),
  moved(100, 86, circle(0, 0, 50, tone.white) + person('success', tone.blue)),
  tick(138, 122, 18),
  confetti([
    [32, 52, tone.red],
    [52, 26, tone.sun],
    [150, 26, tone.blue],
    [170, 56, tone.green],
    [28, 104, tone.blue],
    [176, 96, tone.sun],
  ]),
  spark(100, 20, 8),
].join('');

/** A report with a photo and its place on it, 76 by 96. */
const report = (place: string): string =>
  box([0, 0, 76, 96], tone.white, 7) +
  box([10, 12, 56, 34], tone.pale, 4) +
  shape('M10 46L28 26L40 38L48 30L66 46Z', tone.sky) +
  textLines(10, 56, [50, 38, 44]) +
  moved(54, -14, pin(place), 0.9);

const reportSent = [
  ground(200, 170),
  moved(58, 38, report(tone.red)),
  tick(64, 126, 18),
  spark(44, 48, 8),
  spark(164, 96, 7, tone.sky),
].join('');

const noReports = [
  ground(160, 130),
  moved(42, 26, report(tone.blue), 0.86),
  spark(30, 58, 6),
  spark(128, 92, 5, tone.sky),
].join('');

const editProfile = [
  ground(160, 120),
  moved(68, 60, circle(0, 0, 48, tone.white) + person('edit', tone.blue), 0.86),
].join('');

const suitcase =
  line('M20 16V7a5 5 0 0 1 5-5h18a5 5 0 0 1 5 5v9', tone.navy, 5) +
  box([0, 14, 68, 54], tone.blue, 8) +
  box([13, 14, 6, 54], tone.sky) +
  box([49, 14, 6, 54], tone.sky) +
  box([27, 34, 14, 10], tone.white, 3);

/** A plane seen from the side, 52 by 30, flying to the right. */
const plane =
  shape('M2 4H9L16 12H42C50 12 52 20 44 21H10C6 21 4 18 2 4Z', tone.navy) +
  shape('M18 17H31L21 31H15Z', tone.sky) +
  shape('M22 12L16 2H21L32 12Z', tone.sky);

const emptyTravel = [
  ground(180, 140),
  moved(20, 40, cloud(), 0.8),
  line('M40 92C56 44 84 34 104 36', tone.sky, 3, '1 7'),
  moved(108, 20, plane),
  moved(62, 54, suitcase),
  line('M44 124H148', tone.pale, 5),
].join('');

/** Waves of a broadcast, with a tick: all is quiet. */
const emptyEvents = [
  ground(160, 130),
  moved(
    80,
    66,
    circle(0, 0, 38, tone.sky) +
      shape(
        'M-30 -23C-18 -30 -6 -24 -10 -12C-14 -2 -26 -2 -37 -8A38 38 0 0 1 -30 -23ZM4 -4C16 -12 30 -4 28 8C26 20 14 30 8 22C2 16 -2 4 4 -4ZM2 -37C14 -37 24 -31 30 -23C20 -16 6 -24 2 -37Z',
        '#B9DC8C',
      ),
  ),
  line('M24 40C14 56 14 78 24 94', tone.blue, 4.5),
  line('M136 40C146 56 146 78 136 94', tone.blue, 4.5),
  tick(108, 96, 15),
].join('');

const turnOnLocation = [
  ground(160, 130),
  moved(50, 8, pin(tone.blue), 1.5),
  box([42, 90, 76, 34], tone.white, 17),
  box([46, 94, 68, 26], tone.green, 13),
  circle(101, 107, 10.5, tone.white),
  line('M58 107L63 112L71 102', tone.white, 3.4),
].join('');

const toggle = (x: number, y: number, isOn: boolean): string =>
  box([x, y, 22, 12], isOn ? tone.green : tone.pale, 6) +
  circle(isOn ? x + 16 : x + 6, y + 6, 4.4, tone.white);

const subscriptionRow = (y: number, colour: string, isOn: boolean): string =>
  circle(48, y + 6, 6, colour) + box([60, y + 4, 30, 5], tone.pale, 2.5) + toggle(98, y, isOn);

const subscriptions = [
  ground(160, 120),
  box([34, 18, 94, 84], tone.white, 8),
  subscriptionRow(30, tone.red, true),
  subscriptionRow(54, tone.sun, false),
  subscriptionRow(78, tone.blue, true),
  moved(106, 0, bell(tone.sun, '#DD9A22'), 0.55),
].join('');

const cog = (radius: number, colour: string): string => {
  const tooth = (turn: number) =>
    `<rect x="${-radius / 5}" y="${-radius * 1.3}" width="${radius / 2.5}" height="${radius / 2}" rx="2" fill="${colour}" transform="rotate(${turn})"/>`;
  return (
    circle(0, 0, radius, colour) +
    [0, 45, 90, 135, 180, 225, 270, 315].map(tooth).join('') +
    circle(0, 0, radius / 2.4, tone.ground)
  );
};

const settings = [
  ground(160, 120),
  moved(66, 56, cog(30, tone.blue)),
  moved(114, 80, cog(17, tone.sky)),
  spark(118, 30, 7),
].join('');

const glow = (radius: number, opacity: number): string =>
  `<circle r="${radius}" fill="${tone.white}" opacity="${opacity}"/>`;

/** Decoration of the green card that says that there is nothing to do. */
const cardLeft = moved(14, 6, glow(34, 0.12) + glow(22, 0.16) + glow(11, 0.3));
const cardCentre =
  spark(12, 14, 10, '#FFFFFFB0') + spark(32, 8, 6, '#FFFFFF80') + spark(38, 24, 4, '#FFFFFF80');
const cardRight =
  shape('M0 56C14 30 34 34 44 44C56 22 80 16 100 34V56Z', '#FFFFFF2E') +
  shape('M26 56C38 42 54 44 62 50C72 38 88 36 100 44V56Z', '#FFFFFF47') +
  moved(62, 4, cloud('#FFFFFF66'), 0.7);

/** Rings behind the emergency slider. */
const rings = (x: number, y: number): string => moved(x, y, glow(62, 0.05) + glow(44, 0.06) + glow(26, 0.08));

export const illustrations: Readonly<Record<string, Scene>> = {
  OnboardingNotification: [240, 200, onboardingNotification],
  OnboardingLocation: [240, 200, onboardingLocation],
  EmptyAlertIcon: [130, 110, emptyAlert],
  Offline_page_icon: [220, 170, offlinePage],
  NoResultsFound: [180, 150, noResults],
  LoadFailed: [180, 150, loadFailed],
  UserSuccessImage: [200, 170, userSuccess],
  SentrelSuccessImage: [200, 170, reportSent],
  EmptyIncidentHistory: [160, 130, noReports],
  EditProfileImage: [160, 120, editProfile],
  EmptyTravel: [180, 140, emptyTravel],
  EmptyEventList: [160, 130, emptyEvents],
  EventFeedTurnOnLocation: [160, 130, turnOnLocation],
  SubscriptionImage: [160, 120, subscriptions],
  SettingsImage: [160, 120, settings],
  AlertCardNoAlertLeft: [52, 44, cardLeft],
  AlertCardNoAlertCenter: [44, 30, cardCentre],
  AlertCardNoAlertRight: [100, 56, cardRight],
  SOSCard_LeftCircle: [70, 90, rings(8, 24)],
  SOSCard_RightCircle: [70, 90, rings(62, 66)],
};
