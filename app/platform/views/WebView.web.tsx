import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OpenPage } from '../browser/openPage';
import { openPage } from '../browser/openPage';
import type { WebView as PlatformWebView } from './WebView.types';

/** A portal page in a frame; pageBridge.js says what the page does itself. */
export const WebView: PlatformWebView = ({ ref, testID, style, address, ...events }) => {
  const frame = useRef<HTMLIFrameElement | null>(null);
  const page = useRef<OpenPage | undefined>(undefined);
  const latest = useRef(events);
  useEffect(() => {
    latest.current = events;
  });
  useEffect(() => {
    if (!frame.current) return;
    const opened = openPage(frame.current, address, () => latest.current);
    page.current = opened;
    return opened.close;
  }, [address]);
  useImperativeHandle(ref, () => ({
    runScript: (text) => page.current?.send({ bridge: 'phone', kind: 'run', text }),
    // The browser's own affair.
    clearCache: () => undefined,
  }));
  return (
    <View testID={testID} style={[styles.view, style]}>
      <iframe ref={frame} title={testID} style={frameStyle} />
    </View>
  );
};

const frameStyle = { border: 'none', width: '100%', height: '100%' };
const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
