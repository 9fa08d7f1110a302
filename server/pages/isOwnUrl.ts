import type { FastifyRequest } from 'fastify';
import { readBuildSettings } from '../../buildSettings';

/** People go back from our pages to the app, and nowhere else. */
export function isOwnUrl(request: FastifyRequest, address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  if (protocol === `${readBuildSettings(process.env).urlScheme}:`) return true;
  return protocol.startsWith('http') && hostname === request.hostname;
}
