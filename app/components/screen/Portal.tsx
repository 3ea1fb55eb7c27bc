import {
  createContext,
  type ReactElement,
  type ReactNode,
  use,
  useId,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { FocusArea } from '../../platform/views/FocusArea';
import { rankOf } from '../dialogs/modalReducer';
import type { DialogWeight } from '../dialogs/UIModalConfig';
import { Colors } from '../styles/Colors';
import { ErrorBoundary } from './ErrorBoundary';
import { Fade } from './Fade';
import { FailedCard } from './FailedCard';
import { SecondTapShield } from './SecondTapShield';

interface Layer {
  children: ReactNode;
  /** What a screen reader says when it opens; its heading when absent. */
  label?: string;
  /** What a press beside its content does. */
  onDismiss?: () => void;
  /** Whether what lies below it is dimmed, as it is unless told otherwise. */
  dims?: boolean;
  weight?: DialogWeight;
}

interface PortalRegistry {
  show(id: string, layer: Layer): void;
  hide(id: string): void;
}

const PortalContext = createContext<PortalRegistry | undefined>(undefined);

/** Draws its children over the whole window, above what is there already; in place where there is no host. */
export const Portal = ({ children, label, onDismiss, dims = true, weight }: Layer) => {
  const id = useId();
  const host = use(PortalContext);
  // Before the next frame: what a person types comes back to its field at once.
  useLayoutEffect(
    () => host?.show(id, { children, label, onDismiss, dims, weight }),
    [host, id, children, label, onDismiss, dims, weight],
  );
  useLayoutEffect(() => () => host?.hide(id), [host, id]);
  return host ? null : children;
};

type Layers = ReadonlyMap<string, Layer>;

const without = (layers: Layers, id: string): Layers => {
  const rest = new Map(layers);
  rest.delete(id);
  return rest;
};

const fadeMs = 200;

interface PortalHostProps {
  /** The screens, and what belongs to them. */
  children: ReactNode;
  /** Lies above every dialog and sheet. */
  above?: ReactNode;
}

/** From bottom to top: what is as weighty lies in the order of opening. */
const pile = (layers: Layers): [string, Layer][] =>
  [...layers].sort(([, first], [, second]) => rankOf(second) - rankOf(first));

/** Draws what any `Portal` below it holds, the weightiest on top. Only the uppermost can be used. */
export const PortalHost = ({ children, above }: PortalHostProps) => {
  const [layers, setLayers] = useState<Layers>(new Map());
  const registry = useMemo<PortalRegistry>(
    () => ({
      show: (id, layer) => setLayers((current) => new Map(current).set(id, layer)),
      hide: (id) => setLayers((current) => without(current, id)),
    }),
    [],
  );
  /** One that can't be drawn must not lock what lies below it. */
  const drawFailure = (id: string, { onDismiss }: Layer, retry: () => void) => {
    const close = () => {
      onDismiss?.();
      registry.hide(id);
    };
    return (
      <View style={styles.failure}>
        <FailedCard onRetry={retry} onClose={close} />
      </View>
    );
  };
  const piled = pile(layers);
  const drawn: (ReactElement | false)[] = piled.map(([id, layer], index) => (
    <FocusArea
      key={id}
      isDialog
      isClosed={index < piled.length - 1}
      label={layer.label}
      onEscape={layer.onDismiss}
      style={StyleSheet.absoluteFill}
    >
      <ErrorBoundary renderFailure={(retry) => drawFailure(id, layer, retry)}>{layer.children}</ErrorBoundary>
    </FocusArea>
  ));
  const dimming = piled.findLastIndex(([, { dims }]) => dims);
  const isDimmed = dimming >= 0;
  const [hasVeil, setHasVeil] = useState(false);
  if (isDimmed && !hasVeil) setHasVeil(true);
  // One veil for all that is open: it lies below the uppermost layer, so that two don't add up to black.
  const veil = hasVeil && <Fade key="veil" isShown={isDimmed} durationMs={fadeMs} style={styles.veil} />;
  drawn.splice(isDimmed ? dimming : drawn.length, 0, veil);
  const [id, uppermost] = piled.at(-1) ?? [];
  return (
    <PortalContext.Provider value={registry}>
      <SecondTapShield top={id} isUnasked={uppermost?.weight !== undefined} above={above}>
        <FocusArea isClosed={layers.size > 0} style={styles.screens}>
          {children}
        </FocusArea>
        {drawn}
      </SecondTapShield>
    </PortalContext.Provider>
  );
};

const styles = StyleSheet.create({
  screens: { flex: 1 },
  failure: { flex: 1, justifyContent: 'center', padding: 16 },
  veil: {
    ...StyleSheet.absoluteFill,
    backgroundColor: Colors.alertDialogBackground,
    pointerEvents: 'none',
  },
});
