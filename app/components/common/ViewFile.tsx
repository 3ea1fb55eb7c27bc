import { Text, View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { BackButton } from './BackButton';
import { FileViewer } from './FileViewer';
import { viewFileStyle } from './viewFileStyle';

type Props = ScreenProps<{
  title?: string;
  /** The extension in lower case; `FileViewer` lists those that can be shown. */
  fileType?: string;
  filePath: string;
  headers?: Record<string, string>;
}>;

/** Shows one file inside the application. */
export const ViewFile = ({ title, fileType = '', filePath, headers, navigation }: Props) => {
  const Viewer = FileViewer[fileType];
  return (
    <View style={commonLayoutStyle.flexContainer}>
      <View style={viewFileStyle.header}>
        <BackButton automationId="NavBackButton" onPress={navigation.goBack} />
        <Text numberOfLines={1} style={[commonLayoutStyle.headerStyle, viewFileStyle.title]}>
          {title || 'ViewFile'}
        </Text>
        <View style={viewFileStyle.balance} />
      </View>
      {Viewer && <Viewer url={filePath} headers={headers} />}
    </View>
  );
};
