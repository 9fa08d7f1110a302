import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorVisitorContactInRoute } from '@/data/selectors/visitors';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchContactGet } from '../api/fetchContactGet';
import { SectionVisitor } from '../sections/SectionVisitor';

type Props = PageProps<'/suite/organizations/:organizationId/visitors/contacts/:contactId'>;

/** The contact details that a visitor has entered on the visitor display. */
export default function PageOrganizationVisitorsContact({ route }: Props) {
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  const load = useLoad(fetchContactGet, { contactId: route.params.contactId });
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Contacts' })} />
      <PageLoadGate
        load={load}
        record={useSelectorVisitorContactInRoute()}
        hasAccess={isAdmin}
        connectionErrorText={intl.formatMessage({
          defaultMessage: "Couldn't show contact. Check the internet and try again.",
        })}
      >
        {(contact) => (
          <PageBodyScrollView>
            <SectionVisitor visitor={contact} />
          </PageBodyScrollView>
        )}
      </PageLoadGate>
    </>
  );
}
