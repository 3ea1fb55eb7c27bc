import { falseComfort, falsePlace, lostAlarms, needlessAlarms } from './alarms';
import { falseAllClears, falseQuiet } from './allClear';
import { falseReplies, foreignAnswers, forgottenReplies, lostAnswers } from './answers';
import type { Promised } from './facts';
import { falseEvents, falseHome, lostStays } from './home';
import { falseRefusals } from './refusals';
import { foreignReports, lostReports, needlessReports } from './reports';
import { lostPanics, lostTimers, untoldTimerEnds } from './safety';

/** What the application promises to a person, and what finds out whether it was kept. */
export const promises: Record<string, Promised[]> = {
  'whatever was sent has arrived, or the person has read that it has not': [
    lostAlarms,
    lostPanics,
    lostTimers,
    lostAnswers,
    lostReports,
    lostStays,
  ],
  'nothing is told as not sent that the service has taken': [falseRefusals],
  'where the alert says that the reply is submitted, the service has the last one, and else it asks': [
    falseReplies,
    forgottenReplies,
  ],
  'no report exists twice, and each photo once': [needlessReports],
  'there are no more alarms than the person has raised': [needlessAlarms],
  'who reads "SOS Alert Sent" has raised an alarm': [falseComfort],
  'the place beside it is the one that the organisation has': [falsePlace],
  'the end of a timer is told': [untoldTimerEnds],
  'nothing goes out under another name': [foreignAnswers, foreignReports],
  'home tells how things are': [falseHome],
  'nobody reads that there is nothing while something waits': [falseAllClears, falseQuiet],
  'an open event tells how it is now': [falseEvents],
};
