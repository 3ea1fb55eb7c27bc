import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { RiskLineApiService } from '../api/RiskLineApiService';
import { addCategories, addCountries, addRiskLevel } from '../shared/riskLineReducer';

// Without an answer each list stays as it is known.

export const getCountries = (): AppThunk<Promise<void>> => async (dispatch) => {
  const collection = dataOf(await RiskLineApiService.getCountries());
  if (collection) dispatch(addCountries(collection.countries));
};

export const getCategories = (): AppThunk<Promise<void>> => async (dispatch) => {
  const collection = dataOf(await RiskLineApiService.getCategories());
  if (collection) dispatch(addCategories(collection.categories));
};

export const getRiskLevels = (): AppThunk<Promise<void>> => async (dispatch) => {
  const collection = dataOf(await RiskLineApiService.getRiskLevels());
  if (collection) dispatch(addRiskLevel(collection.risk_levels));
};
