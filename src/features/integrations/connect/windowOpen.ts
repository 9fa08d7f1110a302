import { urlApi } from '@/data/api/addresses';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { appRedirectUrl, openUntilRedirect } from '@/platform/opener';
import { createRandomId } from '@/platform/randomId';

/**
 * Shows the page where an administrator signs in to a service, and gives what it returns: the credentials with which the
 * server can connect the service, once. Any page or app can open links into this one. So each window returns to an
 * address that nobody can guess: otherwise a stranger could connect the location to an account of theirs.
 */
export async function windowOpen(service: IntegrationService): Promise<string | undefined> {
  const returnAddress = `${appRedirectUrl}?${createRandomId()}`;
  const page = `${urlApi}/integrations/${getIntegrationService(service).stem}/v1.0/oauth2/authorize`;
  const link = await openUntilRedirect(`${page}?redirect_url=${encodeURIComponent(returnAddress)}`, returnAddress);
  return link && parseCredentials(link);
}

function parseCredentials(link: string): string | undefined {
  const result = new URLSearchParams(link.slice(link.lastIndexOf('?') + 1));
  if (result.get('error')) return undefined;
  return result.get('credentials')?.replace(/[-+/;=#?._]/g, '') || undefined;
}
