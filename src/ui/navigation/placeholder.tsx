import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useIntl } from 'react-intl';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import type { Screen } from './screen';
import { screenOptionsSettings } from './screenOptions';

/** Stands in for a screen that is not built yet, under the name that the screen will have. */
export function placeholder(name: string, options: NativeStackNavigationOptions = screenOptionsSettings): Screen {
  const title = getNameInWords(name);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for a screen, never while drawing
  function Placeholder() {
    return <PagePlaceholder title={title} />;
  }
  return { component: Placeholder, options };
}

/** "PageOrganizationRoomCalendar" is the "Room Calendar". */
function getNameInWords(name: string): string {
  return name
    .replace(/^(Page|Modal)(Organization(?=[A-Z]))?/, '')
    .replace(/(?<=.)Main$/, '')
    .replace(/(?<=[a-z])(?=[A-Z])/g, ' ');
}

function PagePlaceholder({ title }: { title: string }) {
  return (
    <>
      <HeaderForPages titleText={title} />
      <PageBodyNotAvailable />
    </>
  );
}

export function PageBodyNotAvailable() {
  const intl = useIntl();
  return <PageBodyNoData text={intl.formatMessage({ defaultMessage: 'This page is not available yet.' })} />;
}
