import { useIntl } from 'react-intl';
import { useSelectorBadgeNumber } from '@/data/selectors/badges';
import { useSelectorIsPaymentFailed } from '@/data/selectors/memberships';
import type { OrganizationMy } from '@/data/selectors/organizations';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFeatureBox } from './ButtonFeatureBox';
import type { FeatureBox } from './featureBoxes';

interface ButtonFeatureBoxWithBadgeProps {
  box: FeatureBox;
  organization: OrganizationMy;
}

/** An area of a location with what waits for the user there. */
export function ButtonFeatureBoxWithBadge({ box, organization }: ButtonFeatureBoxWithBadgeProps) {
  const intl = useIntl();
  const badgeNumber = useSelectorBadgeNumber(organization.id, box.badgeType);
  const isPaymentFailed = useSelectorIsPaymentFailed(organization.membership);

  return (
    <ButtonFeatureBox
      href={pageLink(box.page, { organizationId: organization.id })}
      iconNameAndroid={box.icon}
      label={intl.formatMessage(box.label)}
      badgeLabel={box.isBadgeDot ? 0 : badgeNumber}
      isBadgeDot={box.isBadgeDot && badgeNumber > 0}
      isPaymentFailed={isPaymentFailed && box.hasOwnPayments}
    />
  );
}
