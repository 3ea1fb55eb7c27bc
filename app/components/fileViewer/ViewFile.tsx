import { type ComponentType, type ReactElement, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useHasPassed } from '../../core/utils/useHasPassed';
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
  /** Shows until the file is there. */
  placeholder: ReactElement;
  /** Stays the same function. */
  onFail: () => void;
}

/** A document, page below page. */
const PDFViewer = ({ url, headers, placeholder, onFail }: FileViewerProps) => {
  const onPressLink = (link: string) => {
    // What senders attach comes with the person's token. They must not lead anybody out of the application.
    if (!headers && /^https?:/i.test(link)) openLink(link);
  };
  return (
    <View {...testProperties('PDFViewer', true)} style={styles.document}>
      <PdfView
        url={url}
        headers={headers}
        placeholder={placeholder}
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

const patienceMs = 15_000;

/** A file that takes long may still come. Until then it can be asked for again. */
const Wait = ({ onRetry }: { onRetry: () => void }) => {
  const isLate = useHasPassed(patienceMs);
  return isLate ? <LoadFailed onRetry={onRetry} /> : <Loading />;
};

type Props = ScreenProps<'ViewView'>;

/** Shows one file inside the application. */
export const ViewFile = ({ title, fileType = '', filePath, headers, navigation }: Props) => {
  const Viewer = FileViewer[fileType];
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const fail = useCallback(() => setHasFailed(true), []);
  const retry = () => {
    setHasFailed(false);
    setAttempt(attempt + 1);
  };
  return (
    <View style={styles.page}>
      <PageHeader
        automationId="NavBackButton"
        backId="btnNavBackButton"
        title={title || 'ViewFile'}
        onBack={navigation.goBack}
      />
      {hasFailed && <LoadFailed goesOn onRetry={retry} />}
      {Viewer && !hasFailed && (
        <Viewer
          key={attempt}
          url={filePath}
          headers={headers}
          placeholder={<Wait onRetry={retry} />}
          onFail={fail}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  document: { flex: 1, backgroundColor: Colors.backgroundGray },
});
