import type { PushPayload } from '@/data/records/pushPayload';

/** Returns the payload of a push notification, or of a local notification that repeats it. */
export function getPayloadAction(data: Record<string, unknown> | undefined): PushPayload | undefined {
  if (typeof data?.action !== 'string') return undefined;
  try {
    return JSON.parse(data.action) ?? undefined;
  } catch {
    return undefined;
  }
}
