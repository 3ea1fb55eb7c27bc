import { EventEmitter } from 'node:events';

/** What the system asks the person for. */
export type Asked = 'notifications' | 'location' | 'locationAlways' | 'camera';

/** A notification that somebody can find. */
export interface Notice {
  id: string;
  text: string;
  /** Drops down over the screen and vibrates. Without that it lies in the tray, and nobody is told. */
  isFelt: boolean;
  /** As the library hands it back. */
  notification: object;
  staysWhenTapped: boolean;
}

interface Channel {
  /** As the library counts it: 6 is "high". */
  importance: number;
}

interface Question {
  about: Asked;
  allow(): void;
}

/** What is installed: the same bundle becomes one brand or the other by its identifier. */
export interface Installed {
  name: string;
  identifier: string;
  version: string;
  /** What the build hands to the application. */
  extra: Record<string, unknown>;
}

interface Position {
  latitude: number;
  longitude: number;
}

/** How long Android's own page lies over the application though it has nothing to ask. */
const pauseMs = 100;

type State = 'active' | 'background';

/** The phone itself: what outlives the application's runs. */
export const createDevice = (application: Installed) => {
  let lastQuestion = Promise.resolve();
  /**
   * The system's question covers the application until the person has answered. Who has allowed it already is shown nothing,
   * and yet the application is paused for a moment.
   */
  const ask = (about: Asked): Promise<void> => {
    const isInFront = device.state === 'active';
    device.setState('background');
    return new Promise((resolve) => {
      const allow = (): void => {
        device.question = undefined;
        device.allowed.add(about);
        if (isInFront) device.setState('active');
        resolve();
      };
      if (device.allowed.has(about)) setTimeout(allow, pauseMs);
      else device.question = { about, allow };
    });
  };
  const device = {
    application,
    stored: new Map<string, string>(),
    secrets: new Map<string, string>(),
    /** Files and folders, by their addresses. */
    files: new Set<string>(),
    allowed: new Set<Asked>(),
    question: undefined as Question | undefined,
    isOnline: true,
    /** Of its clock. */
    zone: 'Europe/London',
    /** Nothing while it doesn't know where it is. */
    position: { latitude: 51.5074, longitude: -0.1278 } as Position | undefined,
    pushToken: 'phone-1',
    /** The script's task that takes push messages, also when the application is closed. */
    pushTask: undefined as string | undefined,
    /** How many of its tasks the script is working on: their time isn't that of the screen. */
    tasksUnderWay: 0,
    /** Keeps the network for an application that is behind. */
    foregroundService: undefined as string | undefined,
    /** Periodic tasks that the system knows of, by name. */
    tasks: new Set<string>(),
    /** Whose alarm has gone off: the phone stays awake until they are done. */
    awakeFor: new Set<string>(),
    /** Of notifications, by their ids. */
    channels: new Map<string, Channel>(),
    tray: new Map<string, Notice>(),
    /** The tap that has started the application, as the library hands it over. */
    lastTap: undefined as object | undefined,
    /** Numbers dialled, links and files opened, oldest first. */
    opened: [] as string[],
    state: 'background' as State,
    behindSince: 0,
    /** What the application is told of. */
    changes: new EventEmitter<{ state: [State]; network: []; position: [] }>().setMaxListeners(0),
    setState: (state: State): void => {
      if (device.state === state) return;
      device.state = state;
      device.behindSince = Date.now();
      device.changes.emit('state', state);
    },
    setNetwork: (isOnline: boolean): void => {
      device.isOnline = isOnline;
      device.changes.emit('network');
    },
    setPosition: (position: Position): void => {
      device.position = position;
      device.changes.emit('position');
    },
    /** Another application, or a question of the system, lies over this one. */
    open: (what: string): void => {
      device.opened.push(what);
      device.setState('background');
    },
    /** One question after the other. */
    ask: (about: Asked): Promise<void> => (lastQuestion = lastQuestion.then(() => ask(about))),
    /** What a run leaves behind when it ends. */
    forgetRun: (): void => {
      device.changes.removeAllListeners();
      device.tasksUnderWay = 0;
      device.foregroundService = undefined;
      device.question = undefined;
      lastQuestion = Promise.resolve();
    },
  };
  return device;
};

export type Device = ReturnType<typeof createDevice>;
