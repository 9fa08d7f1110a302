import { parsePath } from '@/ui/navigation/findPage';
import type { SignInProof } from './getCodeValidateLoginBody';

/** What a sign-in link carries; nothing for any other link. */
export function getSignInLinkProof(href: string | undefined): SignInProof | undefined {
  if (!href?.startsWith('/suite/login')) return undefined;
  const parameters = new URLSearchParams(parsePath(href).search);
  const read = (name: string) => parameters.get(name) || undefined;
  // A later link leaves nothing of an earlier one: members without a value count.
  return { email: read('email'), hash: read('hash'), token: read('token') };
}
