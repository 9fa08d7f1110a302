import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import type { User } from '@/data/records/user';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorUserEmail } from '@/data/selectors/user';
import { formatUserName } from '@/data/texts/names';
import { logInToSupportChat, logOutOfSupportChat, updateSupportChatUser } from '@/platform/supportChat';

/** Identifies the user in the support chat while it is mounted. */
export function IntercomIdentified({ user }: { user: User }) {
  const { locale } = useIntl();
  const network = useSelectorNetwork();
  const email = useSelectorUserEmail() ?? '';
  const userId = user.id;
  const attributes = {
    userId,
    email,
    name: formatUserName(user) ?? '',
    phone: user.phoneNumber,
    signedUpAt: parseDateToUnixTimestamp(user.createDate),
    languageOverride: locale,
    companies: [{ id: network.id, name: network.title, createdAt: parseDateToUnixTimestamp(network.createDate) }],
  };

  const start = useEffectEvent(() => logInToSupportChat({ userId, email }));
  useEffect(() => {
    start();
    return () => logOutOfSupportChat();
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what differs is sent.
  useEffect(() => {
    updateSupportChatUser(attributes);
  }, [JSON.stringify(attributes)]);

  return null;
}

/** Returns a Unix timestamp in seconds. */
export const parseDateToUnixTimestamp = (date = '') => Math.floor(Date.parse(date) / 1000);
