import { useState } from 'react';
import { useIntl } from 'react-intl';
import { fetchPlansGet } from '@/data/calls/fetchPlansGet';
import { useLoad } from '@/data/hooks/useLoad';
import type { Organization } from '@/data/records/organization';
import { useSelectorPlansSelfSignupByOrganization } from '@/data/selectors/plans';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { PageBodyChoosePlan } from './PageBodyChoosePlan';

interface PageBodyChoosePlanWithButtonProps {
  organization: Organization;
  /** Whether the subscription would be for the user's company. */
  planPurchaseAsBusiness?: boolean;
  /** Title if the location offers no plans. */
  titleEmpty?: string;
}

/** Plans that users can subscribe to themselves. The button opens the page of the selected plan. */
export function PageBodyChoosePlanWithButton({
  organization,
  planPurchaseAsBusiness = false,
  titleEmpty,
}: PageBodyChoosePlanWithButtonProps) {
  const organizationId = organization.id;
  const intl = useIntl();
  const navigation = useNavigation();
  const load = useLoad(fetchPlansGet, { organizationId });
  const plans = useSelectorPlansSelfSignupByOrganization({ organizationId });
  const [tappedId, setTappedId] = useState<string>();
  // Ignore the selected plan if it is no longer offered. Without invoicing, only administrators can assign plans.
  const chosen = organization.chargeCardEnabled ? (plans.find(({ id }) => id === tappedId) ?? plans[0]) : undefined;

  const openChosen = (planId: string) =>
    navigation.navigateHref({
      href: getPageLink(
        '/suite/organizations/:organizationId/membership/plans/:planId',
        { organizationId, planId },
        planPurchaseAsBusiness ? { planPurchaseAsBusiness: 'true' } : undefined,
      ),
    });

  return (
    <PageLoadGate
      load={load}
      record={plans}
      connectionErrorText={intl.formatMessage({
        defaultMessage: "Couldn't show plans. Check the internet and try again.",
      })}
    >
      {() =>
        chosen ? (
          <PageBodySafeAreaViewColumn
            edges={['left', 'right', 'bottom']}
            footer={
              <ButtonBigWrapperWithPadding8>
                <ButtonBigPrimary
                  label={intl.formatMessage({ defaultMessage: 'Continue' })}
                  onTap={() => openChosen(chosen.id)}
                />
              </ButtonBigWrapperWithPadding8>
            }
          >
            <PageBodyChoosePlan
              organization={organization}
              plans={plans}
              planIdSelected={chosen.id}
              onSelect={({ id }) => setTappedId(id)}
            />
          </PageBodySafeAreaViewColumn>
        ) : (
          <PageBodyNoData
            title={titleEmpty ?? intl.formatMessage({ defaultMessage: 'No Subscription' })}
            text={intl.formatMessage({ defaultMessage: 'To subscribe to a plan, contact an administrator.' })}
          />
        )
      }
    </PageLoadGate>
  );
}
