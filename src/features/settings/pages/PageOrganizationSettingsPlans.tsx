import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchPlansGet } from '@/data/calls/fetchPlansGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorPlansByOrganization } from '@/data/selectors/plans';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { SectionPlans } from '../sections/SectionPlans';

export default function PageOrganizationSettingsPlans() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin } = useOrganizationContext();
  const load = useLoad(fetchPlansGet, { organizationId: organization.id });
  const plans = useSelectorPlansByOrganization();
  useTrackAmplitudePageOpenEvent('Settings Plans Opened');
  const openNewPlan = () => navigation.navigate('ModalOrganizationPlanCreate', { organization });

  const renderNoPlans = () => (
    <PageBodyNoData
      title={intl.formatMessage({ defaultMessage: 'No Plans' })}
      text={intl.formatMessage({ defaultMessage: 'Create a plan for quick assignment.' })}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Create Plan' })} onTap={openNewPlan} />
        </ButtonBigWrapper>
      }
    />
  );

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Plans' })} />
      <PageLoadGate
        load={load}
        record={plans}
        hasAccess={isAdmin}
        connectionErrorText={intl.formatMessage({
          defaultMessage: "Couldn't show plans. Check the internet and try again.",
        })}
      >
        {() =>
          plans.length === 0 ? (
            renderNoPlans()
          ) : (
            <PageBodyScrollView>
              <SectionPlans plans={plans} onAdd={openNewPlan} />
            </PageBodyScrollView>
          )
        }
      </PageLoadGate>
    </>
  );
}
