import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { WheelPicker } from '../../components/pickers/WheelPicker';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs } from '../../core/utils/dayjs';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { cancelOption, leaveReply } from './leaveReply';
import { ReplyDialog, SubmitButton, useTypedAnswer } from './ReplyDialog';
import { responseModalStyle as styles } from './responseModalStyle';

const halfDay = 12;
const middle = { borderRadius: 0 };
/** The marks of the wheels make one. */
const first = { borderTopRightRadius: 0, borderBottomRightRadius: 0 };
const last = { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 };

/** A time reads the same way everywhere. */
const leftToRight = { direction: 'ltr' } as const;

const twoDigits = (number: number): string => String(number).padStart(2, '0');
const numbersBelow = (count: number, label: (number: number) => string = twoDigits) =>
  Array.from({ length: count }, (_, number) => ({ label: label(number), value: String(number) }));

const minutes = numbersBelow(60);
const hours = numbersBelow(24);
const hoursOfHalf = numbersBelow(halfDay, (hour) => String(hour || halfDay));

/** Whether times are written as 1:00 PM where the person lives, and not as 13:00. */
const hasHalves = (): boolean => !dayjs().hour(13).format('LT').includes('13');
const halves = () =>
  numbersBelow(2, (half) =>
    dayjs()
      .hour(half * halfDay)
      .format('A'),
  );

interface Props {
  /** "HH:mm" */
  value: string;
  onChange: (time: string) => void;
}

/** The wheels may turn at the same time: each changes its own part of what the others have left. */
const useTime = ({ value, onChange }: Props) => {
  const [initialHour = 0, initialMinute = 0] = value.split(':').map(Number);
  const [hour, setHour] = useState(initialHour);
  const [minute, setMinute] = useState(initialMinute);
  const report = useEffectEvent((time: string) => {
    if (time !== value) onChange(time);
  });
  useEffect(() => report(`${twoDigits(hour)}:${twoDigits(minute)}`), [hour, minute]);
  return { hour, minute, setHour, setMinute };
};

const TimeWheel = (props: Props) => {
  const { hour, minute, setHour, setMinute } = useTime(props);
  const isHalved = hasHalves();
  const hoursInRound = isHalved ? halfDay : 2 * halfDay;
  return (
    <View style={[styles.timeWheels, leftToRight]}>
      <View style={styles.timeWheel}>
        <WheelPicker
          automationId="Hour"
          items={isHalved ? hoursOfHalf : hours}
          value={String(hour % hoursInRound)}
          itemPosition="flex-end"
          selectLineStyle={first}
          onValueChange={(picked) => setHour((before) => before - (before % hoursInRound) + Number(picked))}
        />
      </View>
      <View style={styles.timeWheel}>
        <WheelPicker
          automationId="Minute"
          items={minutes}
          value={String(minute)}
          itemPosition={isHalved ? 'center' : 'flex-start'}
          selectLineStyle={isHalved ? middle : last}
          onValueChange={(picked) => setMinute(Number(picked))}
        />
      </View>
      {isHalved && (
        <View style={styles.timeWheel}>
          <WheelPicker
            automationId="Half"
            items={halves()}
            value={String(Math.floor(hour / halfDay))}
            itemPosition="flex-start"
            selectLineStyle={last}
            onValueChange={(picked) => setHour((before) => (before % halfDay) + Number(picked) * halfDay)}
          />
        </View>
      )}
    </View>
  );
};

/** Shows the present time first, so that a wheel left alone answers what it shows. */
const TimeAnswer = () => {
  const [now] = useState(() => formatMilitaryTime(new Date()));
  const { text, hasNext, type, submit } = useTypedAnswer(now);
  return (
    <>
      <View {...testProperties('conTimeSelector', true)}>
        <TimeWheel value={text} onChange={type} />
      </View>
      <SubmitButton hasNext={hasNext} onPress={submit} />
    </>
  );
};

export const TimeInputModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isTimeEntryModalVisible);
  const question = useAppSelector((state) => state.replyReducer.question?.text);
  return (
    <ReplyDialog
      name="TimeInput"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={question}
      questionLines={15}
      onPressBeside={() => dispatch(leaveReply())}
      onCancel={() => dispatch(cancelOption())}
    >
      <TimeAnswer />
    </ReplyDialog>
  );
};
