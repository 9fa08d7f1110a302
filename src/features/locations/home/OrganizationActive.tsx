import { useSelectorBadgeNumber } from '@/data/selectors/badges';
import { useSelectorHasMembershipRecord, useSelectorIsPaymentFailed } from '@/data/selectors/memberships';
import type { OrganizationWithMembership } from '@/data/selectors/organizations';
import { useSelectorUserRef } from '@/data/selectors/user';
import { getRoleType } from '@/features/locations/rules/getRoleType';
import { FlexboxBox4 } from '@/ui/pages/FlexboxBox4';
import { FlexboxRowWrapperWithPadding } from '@/ui/pages/FlexboxRowWrapperWithPadding';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { ButtonFeatureBox } from './ButtonFeatureBox';
import { type FeatureBox, featureBoxes } from './featureBoxes';
import { useHomeColors } from './useHomeColors';

/** Boxes for the features of a location that the user can access. Hidden if there are none. */
export function OrganizationActive({ organization }: { organization: OrganizationWithMembership }) {
  const pageWidth = usePageWidth();
  const colors = useHomeColors();
  const userRef = useSelectorUserRef();
  const roleType = getRoleType(organization);
  const isKnown = useSelectorHasMembershipRecord(organization.id);
  const getBadgeNumber = useSelectorBadgeNumber(organization.id);
  const isPaymentFailed = useSelectorIsPaymentFailed(organization.membership);
  const boxes = (featureBoxes as readonly FeatureBox[]).filter(
    ({ hasAccess, hasOwnPayments }) => hasAccess(roleType, organization, userRef) || (hasOwnPayments && isKnown),
  );
  if (boxes.length === 0) return null;

  return (
    <FlexboxRowWrapperWithPadding stylePaddingHorizontal={12} stylePaddingVertical={0}>
      {boxes.map((box) => (
        <FlexboxBox4 key={box.page} screenWidth={pageWidth}>
          <ButtonFeatureBox
            box={box}
            organizationId={organization.id}
            colors={colors}
            badgeNumber={getBadgeNumber(box.badgeType)}
            isPaymentFailed={isPaymentFailed && Boolean(box.hasOwnPayments)}
          />
        </FlexboxBox4>
      ))}
    </FlexboxRowWrapperWithPadding>
  );
}
