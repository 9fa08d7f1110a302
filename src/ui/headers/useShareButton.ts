import { useIntl } from 'react-intl';
import { type SharedPage, useSharePage } from '@/ui/device/useSharePage';
import type { HeaderButton } from './headerButtons';

/** Returns a function that creates the header button for sharing a page. */
export function useShareButton(): (page: SharedPage) => HeaderButton {
  const intl = useIntl();
  const sharePage = useSharePage();
  return (page) => ({
    label: intl.formatMessage({ defaultMessage: 'Share' }),
    icon: 'share',
    onTap: () => sharePage(page),
  });
}
