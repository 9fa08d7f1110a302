import { parsePath } from '@/ui/navigation/findPage';
import type { SignInProof } from './getCodeValidateLoginBody';

/** What a sign-in link carries; nothing for any other link. */
export function getSignInLinkProof(href: string | undefined): SignInProof | undefined {
  if (!href?.startsWith('/suite/login')) return undefined;
  const parameters = new URLSearchParams(parsePath(href).search);
  const names = (['email', 'hash', 'token'] as const).filter((name) => parameters.get(name));
  return Object.fromEntries(names.map((name) => [name, parameters.get(name)]));
}
