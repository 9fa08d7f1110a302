import type { FastifyRequest } from 'fastify';
import { readBuildSettings } from '../../buildSettings';

/** Whether a URL opens the app or this server. Pages only redirect to such URLs, to prevent open redirects. */
export function isOwnUrl(request: FastifyRequest, address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  if (protocol === `${readBuildSettings(process.env).urlScheme}:`) return true;
  return protocol.startsWith('http') && hostname === request.hostname;
}
