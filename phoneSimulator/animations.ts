import type { AppRuntime } from './AppRuntime';
import type { Views } from './views/createViews';
import type { Props } from './views/ViewNode';

interface AnimatedNodeConfig {
  [name: string]: unknown;
  type?: string;
  /** Tags of the operands, if the node is an operation. */
  input?: number | number[];
  value?: unknown;
  offset?: number;
}

interface AnimatedNode {
  config: AnimatedNodeConfig;
  parents: number[];
  views: Set<number>;
}

interface Interpolation {
  inputRange: number[];
  outputRange: (number | string)[];
  extrapolateLeft: string;
  extrapolateRight: string;
}

interface Animation {
  type: string;
  toValue: number;
  frames?: number[];
  velocity?: number;
  deceleration?: number;
}

interface EventMapping {
  nativeEventPath: string[];
  animatedValueTag: number;
}

/** Mocks the native module for animations: a graph of values, styles and views. Animations end immediately. */
export function createAnimations(views: Views, emit: AppRuntime['emit']) {
  const nodes = new Map<number, AnimatedNode>();
  const listened = new Set<number>();
  const mappings: ({ view: number; name: string } & EventMapping)[] = [];

  function read(tag: number): unknown {
    const node = nodes.get(tag);
    if (!node) return undefined;
    const { type, input = [], ...config } = node.config;
    const values = () => [input].flat().map((source) => Number(read(source)));
    switch (type) {
      case 'value':
        return typeof config.value === 'number' ? config.value + (config.offset ?? 0) : config.value;
      case 'color':
        return config.value ?? toColor(['r', 'g', 'b', 'a'].map((part) => Number(read(config[part] as number))));
      case 'interpolation':
        return interpolate(node.config as unknown as Interpolation, Number(read(node.parents[0] ?? -1)));
      case 'addition':
        return values().reduce((sum, value) => sum + value);
      case 'subtraction':
        return values().reduce((rest, value) => rest - value);
      case 'multiplication':
        return values().reduce((product, value) => product * value);
      case 'division':
        return values().reduce((rest, value) => rest / value);
      case 'modulus': {
        const modulus = Number(config.modulus);
        return ((values()[0]! % modulus) + modulus) % modulus;
      }
      case 'diffclamp':
        return Math.min(Math.max(values()[0]!, Number(config.min)), Number(config.max));
      case 'transform':
        return (config.transforms as { property: string; nodeTag?: number; value: unknown }[]).map(
          ({ property, nodeTag, value }) => ({ [property]: nodeTag === undefined ? value : read(nodeTag) }),
        );
      case 'style':
        return readAll(config.style as Record<string, number>);
      default:
        return undefined;
    }
  }

  const readAll = (sources: Record<string, number>): Props =>
    Object.fromEntries(Object.entries(sources).map(([name, source]) => [name, read(source)]));

  /** Updates all nodes and views that depend on a value. */
  function update(tag: number, seen = new Set<number>()) {
    const node = nodes.get(tag);
    if (!node || seen.has(tag)) return;
    seen.add(tag);
    const { type, offset = 0, props } = node.config;
    if (listened.has(tag)) emit('onAnimatedValueUpdate', { tag, value: read(tag), offset });
    if (type === 'props') {
      const { style, ...own } = readAll(props as Record<string, number>);
      for (const view of node.views) views.animate(view, { ...own, ...(style as Props) });
    }
    for (const [child, { parents }] of nodes) if (parents.includes(tag)) update(child, seen);
  }

  function set(tag: number, value: unknown) {
    const node = nodes.get(tag);
    if (!node) return;
    node.config.value = value;
    update(tag);
  }

  const module = {
    startOperationBatch: () => undefined,
    finishOperationBatch: () => undefined,
    createAnimatedNode: (tag: number, config: AnimatedNodeConfig) =>
      void nodes.set(tag, { config: { ...config }, parents: [], views: new Set() }),
    updateAnimatedNodeConfig: (tag: number, config: AnimatedNodeConfig) =>
      void Object.assign(nodes.get(tag)?.config ?? {}, config),
    connectAnimatedNodes(parent: number, child: number) {
      nodes.get(child)?.parents.push(parent);
      update(child);
    },
    disconnectAnimatedNodes(parent: number, child: number) {
      const node = nodes.get(child);
      if (node) node.parents = node.parents.filter((tag) => tag !== parent);
    },
    dropAnimatedNode: (tag: number) => void nodes.delete(tag),
    connectAnimatedNodeToView(tag: number, view: number) {
      nodes.get(tag)?.views.add(view);
      update(tag);
    },
    disconnectAnimatedNodeFromView: (tag: number, view: number) => void nodes.get(tag)?.views.delete(view),
    setAnimatedNodeValue: set,
    setAnimatedNodeOffset(tag: number, offset: number) {
      Object.assign(nodes.get(tag)?.config ?? {}, { offset });
      update(tag);
    },
    getValue: (tag: number, tell: (value: unknown) => void) => tell(read(tag)),
    startAnimatingNode(
      _id: number,
      tag: number,
      { type, toValue, frames, velocity = 0, deceleration = 1 }: Animation,
      done?: (result: unknown) => void,
    ) {
      const from = Number(nodes.get(tag)?.config.value ?? 0);
      let end = toValue;
      if (type === 'decay') end = from + velocity / (1 - deceleration);
      if (type === 'frames') end = from + (frames?.at(-1) ?? 1) * (toValue - from);
      set(tag, end);
      setTimeout(() => done?.({ finished: true, value: end }), 20);
    },
    // Nothing to stop or restore: animations have already ended, and views rerender when they are detached.
    stopAnimation: () => undefined,
    restoreDefaultValues: () => undefined,
    startListeningToAnimatedNodeValue: (tag: number) => void listened.add(tag),
    stopListeningToAnimatedNodeValue: (tag: number) => void listened.delete(tag),
    addAnimatedEventToView: (view: number, name: string, mapping: EventMapping) =>
      void mappings.push({ view, name, ...mapping }),
    removeAnimatedEventFromView(view: number, name: string, tag: number) {
      const index = mappings.findIndex(
        (mapping) => mapping.view === view && mapping.name === name && mapping.animatedValueTag === tag,
      );
      if (index >= 0) mappings.splice(index, 1);
    },
  };

  /** Updates values that follow events of a view, such as its scroll offset. */
  views.onEvent((view, type, event) => {
    for (const { name, nativeEventPath, animatedValueTag } of mappings.filter((mapping) => mapping.view === view))
      if (type === `top${name.replace(/^on|^top/, '')}`)
        set(
          animatedValueTag,
          nativeEventPath.reduce<unknown>((part, key) => (part as Record<string, unknown>)?.[key], event),
        );
  });

  return module;
}

const toColor = ([red = 0, green = 0, blue = 0, alpha = 1]: number[]) =>
  (Math.round(alpha * 255) << 24) | (red << 16) | (green << 8) | blue;

function interpolate({ inputRange, outputRange, extrapolateLeft, extrapolateRight }: Interpolation, input: number) {
  const last = inputRange.length - 1;
  const index = Math.max(
    1,
    inputRange.findIndex((limit, place) => limit >= input || place === last),
  );
  const [from = 0, to = 0] = inputRange.slice(index - 1, index + 1);
  const [start = 0, end = 0] = outputRange.slice(index - 1, index + 1);
  let share = to === from ? 1 : (input - from) / (to - from);
  if (extrapolateLeft === 'clamp') share = Math.max(share, 0);
  if (extrapolateRight === 'clamp') share = Math.min(share, 1);
  if (typeof start === 'number') return start + (Number(end) - start) * share;
  const ends = String(end).match(/-?[\d.]+/g) ?? [];
  return start.replace(/-?[\d.]+/g, (value) => String(Number(value) + (Number(ends.shift()) - Number(value)) * share));
}
