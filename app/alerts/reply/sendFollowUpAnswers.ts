import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppThunk } from '../../core/store/types';
import { updateResponseOptions } from '../shared/alertListReducer';
import type { AlertResponse, AlertResponseRequest, ChosenResponse } from '../types';
import { sendFollowResponse } from './sendFollowResponse';

interface Lists {
  chosenResponses: ChosenResponse[];
  responses: AlertResponse[];
}

/** Sends a whole answer. When the service has taken it, the inbox knows it and the dashboard opens. */
export const sendFollowUpAnswers =
  (body: AlertResponseRequest, { chosenResponses, responses }: Lists): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(sendFollowResponse({ ...body, chosenResponses }));
    if (!getState().alertDetailReducer.responseStatus) return;
    dispatch(updateResponseOptions(body.notificationId, responses));
    navigation.navigate(screenNames.Dashboard);
  };
