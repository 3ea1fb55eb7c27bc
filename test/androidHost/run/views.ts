type Props = Record<string, unknown>;

/** A native view as React Native hands it over. Nodes aren't changed: a new drawing brings new ones of the same tag. */
export interface ViewNode {
  tag: number;
  name: string;
  props: Props;
  /** By which React Native knows whom an event is for. */
  handle: unknown;
  children: ViewNode[];
}

type EventHandler = (handle: unknown, event: string, payload: object) => void;

/** What becomes of a view that is more than a drawing: a map, a web page. */
export interface LiveView {
  update?(props: Props): void;
  command?(name: string, values: unknown[]): void;
  close?(): void;
}

export type OpenView = (node: ViewNode, tell: (event: string, payload: object) => void) => LiveView;

/** React's own words for how urgent an event is. */
const priorities = { discrete: 2, continuous: 8, default: 32, idle: 268435456 };

/** Nothing is drawn: every view is as large as the screen. */
export const screen = { width: 412, height: 892 };
const box = [0, 0, screen.width, screen.height] as const;

const withDescendants = (node: ViewNode): ViewNode[] => [node, ...node.children.flatMap(withDescendants)];

type Tell = (...values: number[]) => void;

const measures = {
  measure: (_node: ViewNode, tell: Tell): void => tell(...box, 0, 0),
  measureInWindow: (_node: ViewNode, tell: Tell): void => tell(...box),
  measureLayout: (_node: ViewNode, _other: ViewNode, _fail: unknown, tell: Tell): void => tell(...box),
  getBoundingClientRect: () => box,
};

interface Options {
  /** Views that do something by themselves, by their native name. */
  live: Record<string, OpenView>;
  /** Sees every property that reaches a native view. */
  onProps(view: string, props: Props): void;
  onError(error: unknown): void;
}

/** The native side of React Native's drawing: keeps the tree of views and brings events to it. */
export const createViews = ({ live, onProps, onError }: Options) => {
  let tree: ViewNode[] = [];
  let handler: EventHandler = () => undefined;
  let priority = priorities.default;
  const measured = new Set<number>();
  const open = new Map<number, LiveView>();

  const tell = (
    node: ViewNode,
    event: string,
    payload: object,
    urgency: keyof typeof priorities = 'default',
  ) => {
    priority = priorities[urgency];
    try {
      handler(node.handle, event, { target: node.tag, ...payload });
    } catch (error) {
      onError(error);
    } finally {
      priority = priorities.default;
    }
  };

  const tellSize = (node: ViewNode): void => {
    if (!node.props.onLayout || measured.has(node.tag)) return;
    measured.add(node.tag);
    const height = node.name === 'RCTText' ? 20 : screen.height;
    const layout = { x: 0, y: 0, width: screen.width, height };
    setImmediate(() => tell(node, 'topLayout', { layout }));
  };

  const openLive = (node: ViewNode): void => {
    const start = live[node.name];
    const known = open.get(node.tag);
    if (known) known.update?.(node.props);
    else if (start)
      open.set(
        node.tag,
        start(node, (event, payload) => tell(node, event, payload)),
      );
  };

  const show = (nodes: ViewNode[]): void => {
    tree = nodes;
    const all = nodes.flatMap(withDescendants);
    const tags = new Set(all.map(({ tag }) => tag));
    for (const [tag, view] of open) {
      if (tags.has(tag)) continue;
      open.delete(tag);
      view.close?.();
    }
    all.forEach(tellSize);
    all.forEach(openLive);
  };

  const change = (node: ViewNode, props: Props | null = {}, children = node.children): ViewNode => {
    onProps(node.name, props ?? {});
    return { ...node, props: { ...node.props, ...props }, children: [...children] };
  };

  const setNativeProps = (node: ViewNode, props: Props): void => {
    onProps(node.name, props);
    Object.assign(node.props, props);
  };

  const manager = {
    createNode: (tag: number, name: string, _root: number, props: Props | null, handle: unknown): ViewNode =>
      change({ tag, name, props: {}, handle, children: [] }, props),
    cloneNode: (node: ViewNode) => change(node),
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => change(node, {}, children),
    cloneNodeWithNewProps: (node: ViewNode, props: Props) => change(node, props),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...[first, second]: [ViewNode[] | Props, Props?]) =>
      Array.isArray(first) ? change(node, second, first) : change(node, first, []),
    createChildSet: (): ViewNode[] => [],
    appendChild: (parent: ViewNode, child: ViewNode): ViewNode => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ViewNode[], child: ViewNode): void => void set.push(child),
    completeRoot: (_root: number, nodes: ViewNode[]): void => show(nodes),
    registerEventHandler: (given: EventHandler): void => void (handler = given),
    ...measures,
    setNativeProps,
    dispatchCommand: (node: ViewNode, name: string, values: unknown[]): void =>
      open.get(node.tag)?.command?.(name, values),
    findNodeAtPoint: (node: ViewNode, _x: number, _y: number, callback: (handle: unknown) => void): void =>
      callback(node.handle),
    findShadowNodeByTag_DEPRECATED: () => null,
    compareDocumentPosition: () => 0,
    configureNextLayoutAnimation: () => undefined,
    sendAccessibilityEvent: () => undefined,
    setIsJSResponder: () => undefined,
    unstable_DefaultEventPriority: priorities.default,
    unstable_DiscreteEventPriority: priorities.discrete,
    unstable_ContinuousEventPriority: priorities.continuous,
    unstable_IdleEventPriority: priorities.idle,
    unstable_getCurrentEventPriority: () => priority,
  };

  return {
    manager,
    /** The same by React Native's newer door. */
    dom: {
      ...measures,
      setNativeProps,
      linkRootNode: () => null,
      isConnected: () => true,
      getParentNode: () => null,
      getChildNodes: () => [],
    },
    tell,
    roots: (): ViewNode[] => tree,
    closeAll: (): void => show([]),
  };
};

export type Views = ReturnType<typeof createViews>;
