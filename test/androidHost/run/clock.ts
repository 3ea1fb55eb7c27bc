import type { Device } from '../device';
import type { Engine } from './engine';

/** For how many stretches of time the engine remembers the zone's offset. */
const memory = 32;
const stretchMs = 30 * 24 * 60 * 60 * 1000;

type Format = ConstructorParameters<typeof Intl.DateTimeFormat>;

/**
 * After a flight `Intl` knows the new zone at once. `Date` keeps the clock of the zone in which the script has started, for
 * all days that it was asked about: only many others make it look at the phone's zone again.
 */
export const setClock = ({ globals }: Engine, device: Device): void => {
  const engine = globals as unknown as Pick<typeof globalThis, 'Date' | 'Intl'>;
  process.env.TZ = device.zone;

  const asked = new Set<number>();
  const { getHours } = engine.Date.prototype;
  engine.Date.prototype.getHours = function (this: Date): number {
    asked.add(Math.floor(this.getTime() / stretchMs));
    if (asked.size > memory) {
      asked.clear();
      process.env.TZ = device.zone;
    }
    return getHours.call(this);
  };

  const inZone = ([language, options]: Format): Format => [
    language,
    { ...options, timeZone: options?.timeZone ?? device.zone },
  ];
  engine.Intl.DateTimeFormat = new Proxy(engine.Intl.DateTimeFormat, {
    construct: (DateTimeFormat, values: Format) => new DateTimeFormat(...inZone(values)),
    apply: (DateTimeFormat, _, values: Format) => DateTimeFormat(...inZone(values)),
  });
};
