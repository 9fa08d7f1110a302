import { useIntl } from 'react-intl';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { PlanAddon } from '@/data/records/planAddon';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { Rows } from '@/ui/rows/Rows';

interface SectionPlanAddonsProps {
  planAddons: PlanAddon[];
  onPlanAddonsUpdate: (planAddons: PlanAddon[]) => void;
}

/**
 * Add-ons of a subscription, charged in addition to its price. The dialogs only change the surrounding form, which is
 * saved later.
 */
export function SectionPlanAddons({ planAddons, onPlanAddonsUpdate }: SectionPlanAddonsProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { currencyCode } = useOrganizationContext().organization;

  const create = () =>
    navigation.navigate('ModalOrganizationPlanAddonCreate', {
      currencyCode,
      onPlanAddonCreate: (planAddon) => onPlanAddonsUpdate([...planAddons, planAddon]),
    });
  const open = (planAddon: PlanAddon) => {
    const others = planAddons.filter(({ id }) => id !== planAddon.id);
    navigation.navigate('ModalOrganizationPlanAddonUpdate', {
      currencyCode,
      planAddon,
      onPlanAddonUpdate: (changed) => onPlanAddonsUpdate([...others, changed]),
      onPlanAddonDelete: () => onPlanAddonsUpdate(others),
    });
  };

  return (
    <>
      <Rows items={getSortedByTitle(planAddons)}>
        {(planAddon) => (
          <ButtonFullAndroid
            label={planAddon.title}
            value={intl.formatNumber(planAddon.amount, { style: 'currency', currency: currencyCode })}
            onTap={() => open(planAddon)}
          />
        )}
      </Rows>
      <ButtonsRowColumn>
        <ButtonFullListItem
          typeAndroid="filled-tonal"
          label={intl.formatMessage({ defaultMessage: 'Create Add-on' })}
          onTap={create}
        />
      </ButtonsRowColumn>
    </>
  );
}
