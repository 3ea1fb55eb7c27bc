import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Text } from '../../components/text/Text';
import type { LngLat } from '../../core/utils/geodesy';
import { localeStrings } from '../../localization/localeStrings';
import { Mapbox } from '../../map/shared/Mapbox';
import { SentrelListPhotos } from './SentrelListPhotos';

interface Props {
  /** The beginning of the automation ids. */
  id: string;
  /** The end of the address's. */
  addressId: string;
  position?: LngLat;
  zoomLevel: number;
  title?: string;
  details?: string;
  sentLine?: string;
  address?: string;
  addressDetail?: string;
  /** Addresses of pictures. */
  photos?: readonly string[] | null;
}

/** A report as it is read: its place on a map, its words and its photos. */
export const IncidentView = ({ id, addressId, position, zoomLevel, photos, ...report }: Props) => (
  <ScrollView contentContainerStyle={styles.content}>
    {position && (
      <View style={styles.map}>
        <Mapbox
          automationId={id}
          position={position}
          pin="incident"
          zoomLevel={zoomLevel}
          isStill
          onZoom={keepsNoZoom}
        />
      </View>
    )}
    <View style={styles.card}>
      {!!report.title && (
        <Text kind="heading" id={`txt${id}Title`}>
          {report.title}
        </Text>
      )}
      {!!report.details && <Text id={`txt${id}Details`}>{report.details}</Text>}
      {!!report.sentLine && (
        <Text kind="detail" id={`txt${id}SentTime`}>
          {report.sentLine}
        </Text>
      )}
      <View style={styles.place}>
        <Text kind="detail" id={`txt${id}AddressLabel`}>
          {localeStrings.sentrelAddress}
        </Text>
        {!!report.address && (
          <Text kind="strong" id={`txt${id}${addressId}`}>
            {report.address}
          </Text>
        )}
        {!!report.addressDetail && <Text id={`txt${id}AddressDetail`}>{report.addressDetail}</Text>}
      </View>
      {!!photos?.length && (
        <View style={styles.photos}>
          <Text kind="detail" id={`txt${id}PhotosLabel`}>
            {localeStrings.sentrelPhotos}
          </Text>
          <SentrelListPhotos photos={photos} />
        </View>
      )}
    </View>
  </ScrollView>
);

/** The next map needn't start with it. */
const keepsNoZoom = (): void => undefined;

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  map: { height: 200 },
  card: { gap: 12, padding: 16 },
  place: { gap: 4, paddingTop: 16, borderTopWidth: 1, borderTopColor: Colors.dividerGray },
  photos: { gap: 12, paddingTop: 16, borderTopWidth: 1, borderTopColor: Colors.dividerGray },
});
