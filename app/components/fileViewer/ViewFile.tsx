import { type ComponentType, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { PdfView } from '../../platform/views/PdfView';
import { LoadFailed } from '../screen/LoadFailed';
import { Loading } from '../screen/Loading';
import { PageHeader } from '../screen/PageHeader';
import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { openLink } from '../toast/openLink';
import { ImageViewer } from './ImageViewer';

export interface FileViewerProps {
  url: string;
  /** Sent with the request, for files that only the person may read. */
  headers?: Record<string, string>;
  /** Stays the same function. */
  onFail: () => void;
}

/** The screen below, whether or not the controller has counted the viewer itself yet. */
const findOpener = (): string =>
  navigation.currentScreen === screenNames.ViewView ? navigation.previousScreen : navigation.currentScreen;

/** A document, page below page. */
const PDFViewer = ({ url, headers, onFail }: FileViewerProps) => {
  const [opener] = useState(findOpener);
  const onPressLink = (link: string) => {
    // Whoever sends an alert doesn't get to lead people out of the application.
    if (opener !== screenNames.AlertDetail) openLink(link);
  };
  return (
    <View {...testProperties('PDFViewer', true)} style={styles.document}>
      <PdfView
        url={url}
        headers={headers}
        placeholder={<Loading />}
        onPressLink={onPressLink}
        onFail={onFail}
      />
    </View>
  );
};

/** The viewer of each type of file. */
const FileViewer: Readonly<Record<string, ComponentType<FileViewerProps>>> = {
  pdf: PDFViewer,
  jpeg: ImageViewer,
  jpg: ImageViewer,
  png: ImageViewer,
};

type Props = ScreenProps<'ViewView'>;

/** Shows one file inside the application. */
export const ViewFile = ({ title, fileType = '', filePath, headers, navigation }: Props) => {
  const Viewer = FileViewer[fileType];
  const [hasFailed, setHasFailed] = useState(false);
  const fail = useCallback(() => setHasFailed(true), []);
  return (
    <View style={styles.page}>
      <PageHeader automationId="NavBackButton" title={title || 'ViewFile'} onBack={navigation.goBack} />
      {hasFailed && <LoadFailed onRetry={() => setHasFailed(false)} />}
      {Viewer && !hasFailed && <Viewer url={filePath} headers={headers} onFail={fail} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  document: { flex: 1, backgroundColor: Colors.backgroundGray },
});
