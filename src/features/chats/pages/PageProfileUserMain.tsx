import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { useLoad } from '@/data/hooks/useLoad';
import type { User } from '@/data/records/user';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useSelectorUserSelectedById } from '@/data/selectors/users';
import { SectionGroupContactInfoUser } from '@/ui/contacts/SectionGroupContactInfoUser';
import { SectionUserBase } from '@/ui/contacts/SectionUserBase';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { TextRich } from '@/ui/text/TextRich';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { fetchUserGet } from '../api/fetchUserGet';
import { useUserActions } from '../sections/useUserActions';

/** Somebody of the network, as others see them. */
export default function PageProfileUserMain({ route }: PageProps<'/suite/profile/:userId'>) {
  const { userId } = route.params;
  useTrackAmplitudePageOpenEvent('Profile Opened');
  const intl = useIntl();
  const load = useLoad(fetchUserGet, { userRef: userId });
  const user = useSelectorUserSelectedById(userId);
  const userRef = useSelectorUserRef();
  const { getButtons } = useUserActions();

  return (
    <>
      <HeaderForPages rightButtons={user && userRef && userRef !== user.id ? getButtons(user) : []} />
      <PageLadder
        load={load}
        record={user}
        missingText={intl.formatMessage({ defaultMessage: 'The user does not exist or was deleted.' })}
      >
        {(shown) => (
          <PageBodyScrollView onRefresh={load.reload} refreshing={load.isRefreshing}>
            <SectionUserBase user={shown} />
            <Profile user={shown} />
          </PageBodyScrollView>
        )}
      </PageLadder>
    </>
  );
}

function Profile({ user: { id, about = '', blocked, email, phoneNumber, restricted } }: { user: User }) {
  const intl = useIntl();
  if (restricted)
    return (
      <TextUniversalCenterSmall>
        {intl.formatMessage({ defaultMessage: 'The user is not available.' })}
      </TextUniversalCenterSmall>
    );
  if (blocked)
    return (
      <TextUniversalCenterSmall>
        {intl.formatMessage({ defaultMessage: 'The user is blocked.' })}
      </TextUniversalCenterSmall>
    );
  return (
    <>
      {!isStringTrimmedEmpty(about) && (
        <TextUniversalCenterSmall selectable>
          <TextRich>{about}</TextRich>
        </TextUniversalCenterSmall>
      )}
      <SectionGroupContactInfoUser chat={{ userId: id }} phoneNumber={phoneNumber} email={email} />
    </>
  );
}
