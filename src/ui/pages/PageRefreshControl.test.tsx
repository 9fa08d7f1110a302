import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { PageRefreshControl } from './PageRefreshControl';

test('shows the spinner after a pull to refresh, but not during automatic refetches', () => {
  const getPage = (isReading: boolean) => <PageRefreshControl refreshing={isReading} onRefresh={() => read(true)} />;
  const { rerender } = render(getPage(false), { wrapper: ThemeProviderNative });
  const read = (isReading: boolean) => rerender(getPage(isReading));
  const getSpinner = () => screen.UNSAFE_getByType(RefreshControl).props;

  for (const _ of ['at first', 'and after a pull']) {
    read(true);
    expect(getSpinner().refreshing).toBe(false);
    read(false);

    act(() => getSpinner().onRefresh());
    expect(getSpinner().refreshing).toBe(true);
    read(false);
    expect(getSpinner().refreshing).toBe(false);
  }
});
