import { useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { ButtonFullWithIconLayers } from '@/features/membership/sections/iconRows';
import { getPageLink } from '@/ui/navigation/getPageLink';
import type { PagePattern } from '@/ui/navigation/pages';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Links from the page of a balance to its history, and from ".../payments" to the history of money. */
export function SectionTransactions() {
  const intl = useIntl();
  const { name, params } = useRoute();
  const pattern = name.replace(/payments$/, 'money').replace(/\w+$/, 'transactions/$&') as PagePattern;
  return (
    <SectionGroup>
      <ButtonFullWithIconLayers
        label={intl.formatMessage({ defaultMessage: 'Transactions' })}
        href={getPageLink(pattern, params as never)}
      />
    </SectionGroup>
  );
}
