import { useIntl } from 'react-intl';
import { fetchPlanDelete } from '@/data/calls/fetchPlanDelete';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Plan } from '@/data/records/plan';
import { useAppDispatch } from '@/data/store/hooks';
import { formatPricePerPlanPeriod, getPlanPrice } from '@/features/plans/rules/planTexts';
import { useSharePage } from '@/ui/device/useSharePage';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionRecords } from '@/ui/sections/SectionRecords';

/** Plans with their prices. Plans that users can buy themselves have a link to share. */
export function SectionPlans({ plans, onAdd }: { plans: Plan[]; onAdd: () => void }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const sharePage = useSharePage();
  const { organization } = useOrganizationContext();

  const sharePlan = ({ id: planId, organizationRef: organizationId }: Plan) => {
    const ids = { organizationId, planId };
    sharePage({
      href: getPageLink('/suite/organizations/:organizationId/membership/plans/:planId', ids),
      eventName: 'Settings Plan Share Tapped',
      ids,
    });
  };

  return (
    <SectionRecords
      records={plans}
      getLabel={({ title }) => title}
      getValue={({ credits, dayPasses, period, price }) =>
        formatPricePerPlanPeriod({
          intl,
          planPeriod: period,
          price: getPlanPrice({ intl, organization, planCredits: credits, planDayPasses: dayPasses, planPrice: price }),
        })
      }
      getMenuItems={(plan) =>
        plan.selfSignupEnabled
          ? [{ label: intl.formatMessage({ defaultMessage: 'Share Public Link' }), onTap: () => sharePlan(plan) }]
          : []
      }
      labelAdd={intl.formatMessage({ defaultMessage: 'Create' })}
      onAdd={onAdd}
      onEdit={(plan) => navigation.navigate('ModalOrganizationPlanEdit', { organization, plan })}
      deletion={{
        title: intl.formatMessage({ defaultMessage: 'Delete Plan' }),
        text: intl.formatMessage({ defaultMessage: 'Are you sure you want to delete the plan?' }),
        remove: ({ id }) => dispatch(fetchPlanDelete({ planId: id })),
      }}
    />
  );
}
