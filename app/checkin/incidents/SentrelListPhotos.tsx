import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';

const columns = 3;
const gap = 16;
const wideWindow = 400;

const useCell = () => {
  const size = Math.round(useWindowDimensions().width) > wideWindow ? 100 : 90;
  return { width: size, height: size };
};

interface AddCellProps {
  isBusy: boolean;
  onPress: () => void;
}

const AddCell = ({ isBusy, onPress }: AddCellProps) => (
  <Touchable
    {...testProperties('conSentrelAddPhoto', true)}
    role="button"
    disabled={isBusy}
    aria-busy={isBusy}
    style={[useCell(), styles.add]}
    onPress={onPress}
  >
    {isBusy ? <Spinner aria-hidden color={Colors.primary} /> : <SVGImageAssets.CameraIconBlue />}
    <Text kind="badge" id="txtSentrelAddPhotoLabel" color="primary" numberOfLines={2} style={styles.addText}>
      {localeStrings.takePhotoText}
    </Text>
  </Touchable>
);

interface PhotoProps {
  address: string;
  /** Read out in place of the picture. */
  name: string;
  /** Among the cells, of which the first may be the button. */
  position: number;
  onDelete?: () => void;
}

const Photo = ({ address, name, position, onDelete }: PhotoProps) => {
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View {...testProperties(`conSentrelPhoto${position}`, true)} style={[useCell(), styles.photo]}>
      {hasFailed ? (
        <Touchable
          {...testProperties(`btnSentrelLoadPhoto${position}`, {
            label: `${localeStrings.offlineRetryButtonText}: ${name}`,
          })}
          role="button"
          onPress={() => setHasFailed(false)}
        >
          <SVGImageAssets.LoadFailed width={70} height={58} />
        </Touchable>
      ) : (
        <Image
          {...testProperties(`imgSentrelPhoto${position}`, { label: name })}
          source={{ uri: address }}
          style={styles.image}
          onError={() => setHasFailed(true)}
        />
      )}
      {onDelete && (
        <Touchable
          {...testProperties(`btnSentrelDeletePhoto${position}`, {
            label: `${localeStrings.delete} ${name}`,
          })}
          role="button"
          hitSlop={reach}
          style={styles.delete}
          onPress={onDelete}
        >
          <View style={styles.minus} />
        </Touchable>
      )}
    </View>
  );
};

interface Props {
  /** Addresses of pictures. */
  photos: readonly string[];
  /** Where there is room for more. */
  onAdd?: () => void;
  isAdding?: boolean;
  /** Gets the photo's place in the list; without it the photos can only be looked at. */
  onDelete?: (index: number) => void;
}

/** The photos of a report in rows of three, after the button that adds one. */
export const SentrelListPhotos = ({ photos, onAdd, isAdding = false, onDelete }: Props) => {
  const first = onAdd ? 1 : 0;
  const { width } = useCell();
  return (
    <View style={[styles.grid, { maxWidth: columns * width + (columns - 1) * gap }]}>
      {onAdd && <AddCell isBusy={isAdding} onPress={onAdd} />}
      {photos.map((address, index) => (
        <Photo
          key={address}
          address={address}
          name={`${localeStrings.sentrelPhotos} ${index + 1}`}
          position={index + first}
          onDelete={onDelete && (() => onDelete(index))}
        />
      ))}
    </View>
  );
};

const reach = { top: 10, bottom: 10, left: 10, right: 10 };

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 10,
    borderColor: Colors.primary,
    backgroundColor: Colors.freeFormBackground,
  },
  addText: { textAlign: 'center' },
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.searchBarBGColor,
  },
  image: { width: '100%', height: '100%', borderRadius: 10 },
  delete: {
    position: 'absolute',
    top: -8,
    end: -8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Colors.white,
    backgroundColor: Colors.deleteIconBGColor,
  },
  minus: { width: 10, height: 2, backgroundColor: Colors.white },
});
