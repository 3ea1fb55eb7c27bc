import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { log } from '../../core/utils/log';
import { links } from '../../platform/links';
import { PdfView } from '../../platform/PdfView';
import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import type { FileViewerProps } from './FileViewerProps';

/** The screen below, whether or not the controller has counted the viewer itself yet. */
const findOpener = (): string =>
  navigation.currentScreen === screenNames.ViewView ? navigation.previousScreen : navigation.currentScreen;

const openLink = async (url: string): Promise<void> => {
  if (await links.canOpen(url)) await links.open(url);
};

/** A document, page below page. One that can't be loaded leaves the view empty. */
export const PDFViewer = ({ url, headers }: FileViewerProps) => {
  const [opener] = useState(findOpener);
  const onPressLink = (link: string) => {
    // Whoever sends an alert doesn't get to lead people out of the application.
    if (opener === screenNames.AlertDetail) return;
    openLink(link).catch(() => log('PDFViewer', 'a link could not be opened'));
  };
  return (
    <View {...testProperties('PDFViewer', true)} style={styles.document}>
      <PdfView url={url} headers={headers} onPressLink={onPressLink} />
    </View>
  );
};

const styles = StyleSheet.create({ document: { flex: 1, backgroundColor: Colors.backgroundGray } });
