import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionLink, type ActionLinkProps } from './ActionLink';

export function ActionLinkOnPrimary(props: Omit<ActionLinkProps, 'styleColor'>) {
  return <ActionLink {...props} styleColor={useThemeNative().onPrimary} />;
}
