import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useSelectorUserById } from '@/data/selectors/users';
import { SectionUserBase } from '@/ui/contacts/SectionUserBase';
import { SectionUserDetails } from '@/ui/contacts/SectionUserDetails';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { fetchUserGet } from '../api/fetchUserGet';
import { useUserModerationActions } from '../sections/useUserModerationActions';

/** The profile of a user, as other users see it. */
export default function PageProfileUserMain({ route }: PageProps<'/suite/profile/:userId'>) {
  const { userId } = route.params;
  useTrackAmplitudePageOpenEvent('Profile Opened');
  const intl = useIntl();
  const load = useLoad(fetchUserGet, { userRef: userId });
  const user = useSelectorUserById(userId);
  const userRef = useSelectorUserRef();
  const { getButtons } = useUserModerationActions();

  return (
    <>
      <HeaderForPages rightButtons={user && userRef && userRef !== user.id ? getButtons(user) : []} />
      <PageLoadGate
        load={load}
        record={user}
        notFoundContent={
          <PageBodyScrollView>
            <SectionUserBase />
            <TextUniversalCenterSmall>
              {intl.formatMessage({ defaultMessage: 'The user does not exist or was deleted.' })}
            </TextUniversalCenterSmall>
          </PageBodyScrollView>
        }
      >
        {(shown) => (
          <PageBodyScrollView onRefresh={load.reload} refreshing={load.isRefreshing}>
            <SectionUserDetails user={shown} />
          </PageBodyScrollView>
        )}
      </PageLoadGate>
    </>
  );
}
