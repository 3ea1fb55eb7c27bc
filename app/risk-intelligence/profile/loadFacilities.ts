import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import { addFacilitiesRI, clearFacilityDetailsRI, setFacilityDetailsRI } from '../state/facilitiesRIReducer';

/** Without an answer the list stays as it is known. */
export const getAllFacilities = (): AppThunk<Promise<void>> => async (dispatch) => {
  const facilities = dataOf(await RiskIntelligenceApiService.getAllFacilities());
  if (facilities) dispatch(addFacilitiesRI(facilities));
};

/** Without an answer there are none: those of another building must not stand in their place. */
export const getFacilityDetails =
  (facilityId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const facility = dataOf(await RiskIntelligenceApiService.getFacilityDetails(facilityId));
    dispatch(facility ? setFacilityDetailsRI(facility) : clearFacilityDetailsRI());
  };
