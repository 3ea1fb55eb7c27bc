import { useImperativeHandle, useRef } from 'react';
import type { WebViewProps as NativeProps } from 'react-native-webview';
import { WebView as NativeWebView } from 'react-native-webview';

import { mayOpen } from './webAddresses';
import type { WebView as PlatformWebView, WebViewProps } from './WebView.types';

const fixed: NativeProps = {
  // What isn't on this list the library hands to other applications, whichever they are: we decide instead.
  originWhitelist: ['*'],
  textZoom: 100,
  scalesPageToFit: true,
  sharedCookiesEnabled: true,
  thirdPartyCookiesEnabled: true,
  setSupportMultipleWindows: false,
  // Else every page gets the person's position as soon as the application may know it, and nobody is asked.
  geolocationEnabled: false,
};

const toEvents = (props: WebViewProps): NativeProps => ({
  onShouldStartLoadWithRequest: ({ url }) => mayOpen(url, props),
  onNavigationStateChange: ({ url, loading }) => props.onNavigation?.({ url, loading }),
  onMessage: ({ nativeEvent: { data, url } }) => props.onMessage?.({ data, url }),
  onLoadProgress: ({ nativeEvent: { url, progress } }) => props.onLoadProgress?.({ url, progress }),
  onLoadEnd: () => props.onLoadEnd?.(),
  onError: () => props.onLoadError?.(),
  // The phone has ended the page to have its memory: the view stays white.
  onRenderProcessGone: () => props.onLoadError?.(),
  // What shows then is the server's own word, and nothing that a person could use.
  onHttpError: ({ nativeEvent }) => {
    if (nativeEvent.statusCode >= 500) props.onLoadError?.();
  },
  // Android's web view saves files itself, with the cookies of the page.
  onFileDownload: ({ nativeEvent }) => props.onFileDownload?.(nativeEvent.downloadUrl),
});

export const WebView: PlatformWebView = ({ ref, ...props }) => {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    // The library wants a value that it can write down.
    runScript: (text) => view.current?.injectJavaScript(`${text}\n;true;`),
    clearCache: () => view.current?.clearCache(true),
  }));
  return (
    <NativeWebView
      {...fixed}
      {...toEvents(props)}
      ref={view}
      testID={props.testID}
      source={{ uri: props.address }}
      style={props.style}
      applicationNameForUserAgent={props.agentName}
      downloadingMessage={props.downloadTexts?.[0]}
      lackPermissionToDownloadMessage={props.downloadTexts?.[1]}
      injectedJavaScript={props.loadScript && `${props.loadScript}\n;true;`}
      androidLayerType={props.softwareDrawing ? 'software' : 'none'}
    />
  );
};
