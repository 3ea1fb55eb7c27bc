/*
 * Stands in for the native animation driver without computing a single frame. The calls that build
 * and connect nodes do nothing; starting an animation only sets a timer, and its callback reports
 * the final value. Starting and stopping share the `running` map, which lets an animation be ended
 * early by its id.
 */
import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';

interface End {
  finished: boolean;
  value: number;
  offset: number;
}

/** How long everything that moves by itself takes. */
const movingMs = 30;

/** The system's own animations: each is soon at its end, unless the application is behind. */
export const animationModules = ({ timers }: Host): Modules => {
  const running = new Map<number, { timer: number; stop(): void }>();
  const nothing = () => undefined;
  return {
    react: {
      NativeAnimatedModule: {
        startOperationBatch: nothing,
        finishOperationBatch: nothing,
        createAnimatedNode: nothing,
        updateAnimatedNodeConfig: nothing,
        connectAnimatedNodes: nothing,
        disconnectAnimatedNodes: nothing,
        connectAnimatedNodeToView: nothing,
        disconnectAnimatedNodeFromView: nothing,
        restoreDefaultValues: nothing,
        dropAnimatedNode: nothing,
        setAnimatedNodeValue: nothing,
        setAnimatedNodeOffset: nothing,
        flattenAnimatedNodeOffset: nothing,
        extractAnimatedNodeOffset: nothing,
        startListeningToAnimatedNodeValue: nothing,
        stopListeningToAnimatedNodeValue: nothing,
        addAnimatedEventToView: nothing,
        removeAnimatedEventFromView: nothing,
        getValue: (_node: number, tell: (value: number) => void) => tell(0),
        startAnimatingNode: (
          id: number,
          _node: number,
          { toValue = 0 }: { toValue?: number },
          tellEnd: (end: End) => void,
        ) => {
          // Both ways to end pass through here: the timer calls `tell(true)`, `stopAnimation`
          // calls `tell(false)`. The entry goes before the script is told, so that a new animation
          // started under the same id inside `tellEnd` isn't deleted.
          const tell = (finished: boolean) => () => {
            running.delete(id);
            tellEnd({ finished, value: toValue, offset: 0 });
          };
          running.set(id, { timer: timers.once(tell(true), movingMs), stop: tell(false) });
        },
        stopAnimation: (id: number) => {
          // The timer must be stopped too, or the script would hear of a second end with
          // `finished` true. An id that isn't running tells nothing.
          timers.stop(running.get(id)?.timer ?? 0);
          running.get(id)?.stop();
        },
      },
    },
  };
};
