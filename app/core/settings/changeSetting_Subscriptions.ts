import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import type { WeatherSubscriptions } from '../config/WeatherSubscriptions';
import type { AppThunk } from '../store/types';
import { changeSubscriptionsHelper, changeSubscriptionsList } from './settingsReducer';
import { summariseSubscriptions } from './summariseSubscriptions';

export const changeSetting_Subscriptions =
  (subscriptions: WeatherSubscriptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const summary = summariseSubscriptions(subscriptions);
    await keyValueStorage.set(Constants.SETTINGS.SUBSCRIPTIONS, JSON.stringify(subscriptions));
    await keyValueStorage.set(Constants.SETTINGS.SUBSCRIPTIONS_HELPER, JSON.stringify(summary));
    dispatch(changeSubscriptionsList(subscriptions));
    dispatch(changeSubscriptionsHelper(summary));
  };
