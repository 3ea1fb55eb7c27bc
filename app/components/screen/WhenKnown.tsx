import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isNone } from '../../core/known/known';
import type { Known } from '../../core/known/types';
import { LoadFailed } from './LoadFailed';
import { Loading } from './Loading';

interface Props<Value> {
  of: Known<Value>;
  /** Says that there is none. It is drawn only when everybody who was asked has answered. */
  none: ReactNode;
  /** Resolves when the new attempt has ended. */
  onRetry: () => unknown;
  /** For a card of the home screen. */
  isInCard?: boolean;
  /** As `LoadFailed` has it. */
  goesOn?: boolean;
  children: (value: NonNullable<Value>) => ReactNode;
}

/**
 * Draws what a service has to tell: that it is awaited, that it couldn't be loaded, that there is none, or the content.
 * Content stays while a newer answer is awaited or has failed.
 */
export const WhenKnown = <Value,>(props: Props<Value>) => {
  const { none, onRetry, isInCard, goesOn, children } = props;
  const { value, load } = props.of;
  if (!isNone(value)) return children(value as NonNullable<Value>);
  if (load === 'failed') return <LoadFailed onRetry={onRetry} isInCard={isInCard} goesOn={goesOn} />;
  if (value !== undefined) return none;
  return isInCard ? (
    <View style={styles.card}>
      <Loading />
    </View>
  ) : (
    <Loading />
  );
};

/** Elsewhere it fills its place. */
const styles = StyleSheet.create({ card: { height: 72 } });
