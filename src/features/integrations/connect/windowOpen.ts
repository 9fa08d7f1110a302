import { urlApi } from '@/data/api/addresses';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { appRedirectUrl, openUntilRedirect } from '@/platform/opener';
import { createRandomId } from '@/platform/randomId';

/**
 * Opens the OAuth page of a service, and returns one-time credentials with which the server can connect the service.
 * The redirect URL is random, because any website or app can open links to this app: with a fixed URL, an attacker
 * could connect the location to their own account.
 */
export async function windowOpen(service: IntegrationService): Promise<string | undefined> {
  const redirectUrl = `${appRedirectUrl}?${createRandomId()}`;
  const page = `${urlApi}/integrations/${getIntegrationService(service).apiName}/v1.0/oauth2/authorize`;
  const link = await openUntilRedirect(`${page}?redirect_url=${encodeURIComponent(redirectUrl)}`, redirectUrl);
  return link && parseCredentials(link);
}

function parseCredentials(link: string): string | undefined {
  const result = new URLSearchParams(link.slice(link.lastIndexOf('?') + 1));
  if (result.get('error')) return undefined;
  return result.get('credentials')?.replace(/[-+/;=#?._]/g, '') || undefined;
}
