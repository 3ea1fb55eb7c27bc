import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { handlerMoreDetails } from '../shared/mapReducer';
import { ReportSheet } from './place/ReportSheet';

/** Everything that is known of the selected event, over the map. */
export const MoreDetailsSheet = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.mapReducer.showMoreDetails);
  return (
    <ReportSheet
      isOpen={isOpen}
      title={localeStrings.alertSource}
      id="AlertSource"
      exit={['Done', localeStrings.doneButtonText]}
      onClose={() => dispatch(handlerMoreDetails(false))}
    >
      <View>{children}</View>
    </ReportSheet>
  );
};
