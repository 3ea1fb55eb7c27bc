import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { CovidReport } from '../../risk-intelligence/shared/riskReports.types';
import type { RiskRow } from '../../risk-intelligence/types';
import type { WeatherAlert } from '../types';

export interface WeatherState {
  /** Keyed by the position in the loaded list. */
  events: Record<string, WeatherAlert>;
  showRiskDetails: boolean;
  riskData: Partial<RiskRow>;
  covidData: Partial<CovidReport>;
  showCovidDetails: boolean;
}

const initialState: WeatherState = {
  events: {},
  showRiskDetails: false,
  riskData: {},
  covidData: {},
  showCovidDetails: false,
};

export const ACTIONS_WEATHER = { DOWNLOAD_EVENTS: 'DOWNLOAD_EVENTS' } as const;
export const ACTIONS_RISKS = {
  SHOW_RISK_DETAILS: 'SHOW_RISK_DETAILS',
  SET_RISK_DATA: 'SET_RISK_DATA',
} as const;
export const ACTIONS_COVID = {
  SHOW_COVID_DETAILS: 'SHOW_COVID_DETAILS',
  SET_COVID_DATA: 'SET_COVID_DATA',
} as const;

export interface WeatherActions {
  DOWNLOAD_EVENTS: { payload: WeatherAlert[] };
  SHOW_RISK_DETAILS: { payload: Pick<WeatherState, 'showRiskDetails'> };
  SET_RISK_DATA: { payload: Pick<WeatherState, 'riskData'> };
  SHOW_COVID_DETAILS: { payload: Pick<WeatherState, 'showCovidDetails'> };
  SET_COVID_DATA: { payload: Pick<WeatherState, 'covidData'> };
}

const action = makeActionCreator<WeatherActions>();

export const onLoadingWeatherEvents = action(ACTIONS_WEATHER.DOWNLOAD_EVENTS, 'payload');
export const handlerRiskDetails = (showRiskDetails = false) => ({
  type: ACTIONS_RISKS.SHOW_RISK_DETAILS,
  payload: { showRiskDetails },
});
export const handlerRiskData = (riskData: RiskRow) => ({
  type: ACTIONS_RISKS.SET_RISK_DATA,
  payload: { riskData },
});
export const handleCovidDetails = (showCovidDetails = false) => ({
  type: ACTIONS_COVID.SHOW_COVID_DETAILS,
  payload: { showCovidDetails },
});

export const handleCovidData = (covidData: Partial<CovidReport>) => ({
  type: ACTIONS_COVID.SET_COVID_DATA,
  payload: { covidData },
});

const merge = (state: WeatherState, { payload }: { payload: Partial<WeatherState> }): WeatherState => ({
  ...state,
  ...payload,
});

export const weatherReducer = createReducer<WeatherState, WeatherActions>(initialState)({
  [ACTIONS_WEATHER.DOWNLOAD_EVENTS]: (state, { payload }) => ({
    ...state,
    events: { ...state.events, ...Object.fromEntries(payload.entries()) },
  }),
  [ACTIONS_RISKS.SHOW_RISK_DETAILS]: merge,
  [ACTIONS_RISKS.SET_RISK_DATA]: merge,
  [ACTIONS_COVID.SHOW_COVID_DETAILS]: merge,
  [ACTIONS_COVID.SET_COVID_DATA]: merge,
});
