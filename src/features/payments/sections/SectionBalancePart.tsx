import { defineMessages, useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useUnconfirmedRequestAlert } from '@/data/hooks/useSubmitOnce';
import { ListItemStepper } from '@/ui/inputs/ListItemStepper';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';
import type { LoadedPayer } from '../frames/PayerLoadGate';
import { balances, getDefaultChargeAmount } from '../rules/balances';
import { createBalanceChangeRequest } from '../rules/createBalanceChangeRequest';
import { useRefetchPayer } from './useRefetchPayer';

const modalsByBalance = {
  credits: {
    charge: 'ModalOrganizationCommunityCreditsCharge',
    give: 'ModalOrganizationCommunityCreditsGive',
    ...defineMessages({
      chargeCompany: { defaultMessage: 'The amount of credits to charge the company.' },
      chargeMember: { defaultMessage: 'The amount of credits to charge the member.' },
      giveCompany: { defaultMessage: 'The amount of credits to give the company.' },
      giveMember: { defaultMessage: 'The amount of credits to give the member.' },
    }),
  },
  day_passes: {
    charge: 'ModalOrganizationCommunityDayPassesCharge',
    give: 'ModalOrganizationCommunityDayPassesGive',
    ...defineMessages({
      chargeCompany: { defaultMessage: 'The amount of day passes to charge the company.' },
      chargeMember: { defaultMessage: 'The amount of day passes to charge the member.' },
      giveCompany: { defaultMessage: 'The amount of day passes to give the company.' },
      giveMember: { defaultMessage: 'The amount of day passes to give the member.' },
    }),
  },
} as const;

/** Delay before refetching the balance, because the server needs a moment to calculate it. */
const REFRESH_DELAY = 2000;

interface SectionBalancePartProps extends Pick<SectionGroupProps, 'footer' | 'header'> {
  kind: keyof typeof balances;
  payer: LoadedPayer;
  label: string;
  value: number | string;
  /** Amount that can be taken. */
  available: number;
  isExpiring: boolean;
}

/** The expiring or the permanent part of a balance, with buttons to change it. */
export function SectionBalancePart({
  kind,
  payer: { ids, transactions },
  label,
  value,
  available,
  isExpiring,
  ...section
}: SectionBalancePartProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const balance = balances[kind];
  const texts = modalsByBalance[kind];
  const isCompany = ids.companyRef !== undefined;

  useUnconfirmedRequestAlert(createBalanceChangeRequest({ ...ids, intl, kind, isExpiring }));
  const refresh = useRefetchPayer(ids);
  const parameters = {
    ...ids,
    isExpiring,
    organization,
    transactions,
    pageCloseBeforeCallback: () => {
      setTimeout(refresh, REFRESH_DELAY);
    },
  };

  return (
    // Without the indentation, large texts fit beside the buttons.
    <SectionGroup {...section} isIndented={false}>
      <ListItemStepper
        label={label}
        value={value}
        onMinusTap={() =>
          navigation.navigate(texts.charge, {
            ...parameters,
            defaultValue: getDefaultChargeAmount(balance, available),
            message: intl.formatMessage(isCompany ? texts.chargeCompany : texts.chargeMember),
          })
        }
        onPlusTap={() =>
          navigation.navigate(texts.give, {
            ...parameters,
            defaultValue: String(balance.usualAmount),
            message: intl.formatMessage(isCompany ? texts.giveCompany : texts.giveMember),
          })
        }
      />
    </SectionGroup>
  );
}
