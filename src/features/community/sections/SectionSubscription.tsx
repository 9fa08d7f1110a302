import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Subscription } from '@/data/records/subscription';
import { getPendingSubscriptionText } from '@/features/membership/rules/texts';
import { ButtonPlan } from '@/features/plans/sections/ButtonPlan';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getDoorAccessErrors } from '../rules/doorAccessErrors';
import { DoorAccessErrors } from './DoorAccessErrors';

interface SectionSubscriptionProps {
  /** The company or member. */
  subscription: Subscription;
  onCreate: () => void;
  onEdit: () => void;
}

/** The subscription of a company or member, for administrators. */
export function SectionSubscription({ subscription, onCreate, onEdit }: SectionSubscriptionProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const header = intl.formatMessage({ defaultMessage: 'Subscription' });

  // No other subscription can be created while the payment is pending.
  if (subscription.isSubscriptionPurchaseInProcess)
    return <SectionGroup header={header} footer={intl.formatMessage(getPendingSubscriptionText(subscription))} />;
  if (!subscription.planPeriod)
    return (
      <SectionGroup header={header}>
        <ButtonsRowColumn>
          <ButtonFullListItem label={intl.formatMessage({ defaultMessage: 'Create' })} onTap={onCreate} />
        </ButtonsRowColumn>
      </SectionGroup>
    );

  const errors = getDoorAccessErrors(subscription, organization);
  return (
    <SectionGroup header={header} footerError={errors.length > 0 && <DoorAccessErrors errors={errors} />}>
      <ButtonPlan subscription={subscription} organization={organization} onTap={onEdit} />
    </SectionGroup>
  );
}
