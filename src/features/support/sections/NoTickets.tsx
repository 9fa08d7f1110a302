import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';

const DAYS_UNTIL_ARCHIVED = 30;

interface NoTicketsProps {
  /** Undefined if support managers have to be selected first. */
  onCreateTap: (() => void) | undefined;
}

export function NoTickets({ onCreateTap }: NoTicketsProps) {
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  return (
    <PageBodyNoData
      image={onCreateTap && <MaterialIconPrimary name="live-help" size={60} />}
      title={intl.formatMessage({ defaultMessage: 'No Tickets' })}
      text={
        isAdmin
          ? intl.formatMessage(
              {
                defaultMessage:
                  'Tickets created by all members show up here. Closed and solved tickets auto-archive in {days} days.',
              },
              { days: DAYS_UNTIL_ARCHIVED },
            )
          : intl.formatMessage({
              defaultMessage: 'Create a ticket if you want to report an issue or share feedback.',
            })
      }
      button={
        onCreateTap && (
          <ButtonBigWrapper>
            <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Create Ticket' })} onTap={onCreateTap} />
          </ButtonBigWrapper>
        )
      }
    />
  );
}
