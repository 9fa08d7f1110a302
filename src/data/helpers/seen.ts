import { isDeepEqual } from './deepEqual';

/** Whether something still is what somebody has seen of it. `null` stands for nothing, as JSON has no other word. */
export const isAsSeen = (seen: object, current: object): boolean =>
  Object.entries(seen).every(([name, value]) =>
    isDeepEqual(value ?? undefined, (current as Record<string, unknown>)[name] ?? undefined),
  );
