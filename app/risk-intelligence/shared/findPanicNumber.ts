import type { RootState } from '../../core/store/types';

/** The number that the person's organisation has for a panic: null without one, and nothing while nobody has said. */
export const findPanicNumber = ({
  featuresReducer,
  profileRIReducer: { id, accountBelongsToRI, configuration },
}: RootState): string | null | undefined => {
  const { panicNumber } = configuration;
  if (!featuresReducer.isRIPanicNumber) return null;
  if (panicNumber) return panicNumber;
  return id && !(accountBelongsToRI && panicNumber === '') ? null : undefined;
};
