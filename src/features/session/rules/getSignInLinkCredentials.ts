import { parsePath } from '@/ui/navigation/findPage';
import type { SignInCredentials } from './getCodeValidateLoginBody';

/** Returns the credentials in a sign-in link, or undefined for other links. */
export function getSignInLinkCredentials(href: string | undefined): SignInCredentials | undefined {
  if (!href?.startsWith('/suite/login')) return undefined;
  const parameters = new URLSearchParams(parsePath(href).search);
  const read = (name: string) => parameters.get(name) || undefined;
  // Missing parameters are explicitly undefined, so that they replace those of an earlier link if the dialog is open.
  return { email: read('email'), hash: read('hash'), token: read('token') };
}
