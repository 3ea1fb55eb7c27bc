/*
 * Builds the lookup from phenomena code to icon. The table is written by icon, with codes parted
 * by single spaces, and is turned round once when the module loads. A code must stand under one
 * icon only, since a later entry would replace an earlier one.
 */
import type { EventIconEntry } from './EventIconEntry';

/** The phenomena codes that share an icon. */
const codes = {
  coldWave: 'WW WS TSX UP ZY RZ SQ WC ZF BZ FZ EC FR',
  tornado: 'TO HI HU',
  storm: 'TSA SR SS MA SI RB SV SC TSG SW',
  wind: 'WI LW HW BW EW TR TI hurricFrcWnd HF GL',
  flood: 'FL FY FA FF CF',
  heavyRain: 'HY TSF',
  hurricane: 'TY TW TTP',
  tsunami: 'TS LS SU SE',
  water: 'RP TCL BH',
  poorVisibility: 'SM MS FG MF DS AS DU',
  volcanoAsh: 'NH AF',
  heatWave: 'HT EH',
  genericAlert: 'TWX TLC TLA TSL',
  avalanche: 'TAV',
  airQuality: 'TOZ',
  airPollution: 'TAP TAQ',
  shelter: 'TSP',
  fire: 'FW TFI',
  hazardousMaterials: 'TRH TNU THM',
  network: 'TNM',
  lowWater: 'LO',
  protest: 'TEV TEC TCD TAD TNO',
  missingPerson: 'TCA',
  airport: 'TAW',
  earthquake: 'TEQ',
};

/**
 * Derives both keys from one name: `coldWave` gives the path `ColdWave`.
 */
const toEntry = (name: string): EventIconEntry => ({
  name,
  path: name.charAt(0).toUpperCase() + name.slice(1),
});

/** The icons of weather and feed events by phenomena code. */
export const EventIconsNew: Readonly<Record<string, EventIconEntry>> = Object.freeze(
  Object.fromEntries(
    Object.entries(codes).flatMap(([name, list]) => list.split(' ').map((code) => [code, toEntry(name)])),
  ),
);
