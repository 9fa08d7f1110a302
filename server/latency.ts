import { createHash } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** Shortest and longest duration in milliseconds. */
type Range = [min: number, max: number];

const API_DURATION: Range = [500, 3000];
const UPLOAD_DURATION: Range = [10_000, 10_000];

/**
 * Simulates a slow mobile connection, on which concurrent requests are handled and answered out of order. The delays are
 * derived from the URL and the number of earlier requests to it, so they are the same in each test run.
 */
export function addLatency(server: FastifyInstance) {
  const counts = new Map<string, number>();

  /** Called twice per request: before it is handled, and before its response is sent. */
  const delay = async ({ method, url }: FastifyRequest) => {
    const isUpload = method === 'POST' && url === '/storage';
    if (!isUpload && !url.startsWith('/api/')) return;
    const key = `${method} ${url}`;
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    const [min, max] = isUpload ? UPLOAD_DURATION : API_DURATION;
    await wait((min + getSeededRandom(`${key} ${count}`) * (max - min)) / 2);
  };
  // Delay requests after their body has been parsed, so that a change is applied even if the user leaves the page in
  // the meantime.
  server.addHook('preHandler', delay);
  server.addHook('onSend', delay);
}

/** A pseudorandom number from 0 to 1, always the same for a seed. */
const getSeededRandom = (seed: string) => createHash('sha256').update(seed).digest().readUInt32BE() / 2 ** 32;
