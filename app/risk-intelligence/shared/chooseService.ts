import { currentStore } from '../../core/store/currentStore';
import { RiskIntelligenceApiService } from './RiskIntelligenceApiService';

/** While a tester wants made-up data, it comes in place of the service's reports. */
export const chooseService = async () => {
  const { useMockData, isMockedDataHidden } = currentStore.getState().featuresReducer;
  // Only what stands inside such a condition is left out of a release.
  if (__DEV__ && useMockData) {
    const { mockReports } = await import('../mock/mockReports');
    return mockReports(isMockedDataHidden);
  }
  return RiskIntelligenceApiService;
};

/** What a tester who wants made-up data finds in place of a picked place. */
export const findMadeUpPlace = async (type: string) => {
  if (__DEV__ && currentStore.getState().featuresReducer.useMockData) {
    const { getMockData } = await import('../mock/mockReports');
    return getMockData(type);
  }
  return undefined;
};
