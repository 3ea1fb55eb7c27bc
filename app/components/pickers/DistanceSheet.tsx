import { useState } from 'react';

import { localeStrings } from '../../localization/localeStrings';
import { BottomModal } from '../sheets/BottomModal';
import { SelectDistanceMeasurement } from './SelectDistanceMeasurement';

interface Props {
  isVisible: boolean;
  title: string;
  text: string;
  /** `Constants.KM` or `Constants.MILES`. */
  measurement: string;
  /** The one that is in force. */
  distance: string;
  onSubmit: (distance: string) => void;
  onClose: () => void;
  /** After a press beside the sheet the wheel stands where it was turned to when it opens again. */
  keepsTurned?: boolean;
}

/** A sheet with a wheel of distances. */
export const DistanceSheet = (props: Props) => {
  const { isVisible, title, text, measurement, distance, onSubmit, onClose, keepsTurned } = props;
  const [picked, setPicked] = useState(distance);
  const cancel = () => {
    setPicked(distance);
    onClose();
  };
  const dismiss = keepsTurned ? onClose : cancel;
  return (
    <BottomModal
      isVisible={isVisible}
      automationId="Distance"
      title={title}
      body={
        <SelectDistanceMeasurement
          automationId="Distance"
          title={text}
          measurement={measurement}
          value={picked}
          setDistance={setPicked}
        />
      }
      buttons={[
        {
          label: localeStrings.sendResponse,
          automationId: 'Submit',
          look: 'filled',
          onPress: () => onSubmit(picked),
        },
        { label: localeStrings.cancel, automationId: 'Cancel', onPress: cancel },
      ]}
      // Once more when the sheet has gone: a submitted distance may not be in force yet.
      backgroundPress={isVisible ? dismiss : undefined}
    />
  );
};
