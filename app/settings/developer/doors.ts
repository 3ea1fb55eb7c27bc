import { type AlertFollowUp, FollowupType, FreeFormType } from '../../alerts/types';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { TextKey } from '../../localization/types';

/** An answer's questions of every kind. No alert has this number, so the service refuses what is sent. */
const followup: AlertFollowUp = {
  followupType: FollowupType.MultipleChoice,
  text: 'Where are you?',
  options: [
    { optionHistoryId: 1, index: 1, text: 'Inside' },
    {
      optionHistoryId: 2,
      index: 2,
      text: 'On my way',
      followup: {
        followupType: FollowupType.Freeform,
        text: 'When will you be there?',
        freeForm: { freeFormType: FreeFormType.Time },
      },
    },
    {
      optionHistoryId: 3,
      index: 3,
      text: 'Somewhere else',
      followup: {
        followupType: FollowupType.Freeform,
        text: 'Where can we call you?',
        freeForm: { freeFormType: FreeFormType.Phone },
      },
    },
  ],
};

interface Door {
  automationId: string;
  text: TextKey;
  open: () => void;
}

/** Screens to which nothing but the developer menu leads, each in one line. */
export const doors: readonly Door[] = [
  {
    automationId: 'ArdenixHubMenu',
    text: 'developerHubMenuTitle',
    open: () => navigation.navigate(screenNames.ArdenixHubMenu),
  },
  {
    automationId: 'ArdenixLogin',
    text: 'ardenixSigninText',
    open: () => navigation.navigate(screenNames.ArdenixSignin),
  },
  {
    automationId: 'AlertResponseFollowUp',
    text: 'modalTypeReply',
    open: () =>
      navigation.navigate(screenNames.AlertResponseFollowUp, {
        followup,
        responseBody: { notificationId: 0, userAgent: 1, response: 1, chosenResponses: [] },
      }),
  },
];
