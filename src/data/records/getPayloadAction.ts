import type { PushPayload } from '@/data/records/pushPayload';

/** The payload of a push, or of the local notification that repeats one. */
export function getPayloadAction(data: Record<string, unknown> | undefined): PushPayload | undefined {
  if (typeof data?.action !== 'string') return undefined;
  try {
    return JSON.parse(data.action) ?? undefined;
  } catch {
    return undefined;
  }
}
