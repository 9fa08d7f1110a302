import * as account from '@/features/account/routes';
import * as analytics from '@/features/analytics/routes';
import * as benefits from '@/features/benefits/routes';
import * as chats from '@/features/chats/routes';
import * as community from '@/features/community/routes';
import * as desks from '@/features/desks/routes';
import * as doors from '@/features/doors/routes';
import * as events from '@/features/events/routes';
import * as feed from '@/features/feed/routes';
import * as integrations from '@/features/integrations/routes';
import * as invoices from '@/features/invoices/routes';
import type { visitorDisplayModals } from '@/features/kiosks/routes';
import * as locations from '@/features/locations/routes';
import * as membership from '@/features/membership/routes';
import * as notifications from '@/features/notifications/routes';
import * as payments from '@/features/payments/routes';
import * as plans from '@/features/plans/routes';
import * as rooms from '@/features/rooms/routes';
import * as session from '@/features/session/routes';
import * as settings from '@/features/settings/routes';
import * as shop from '@/features/shop/routes';
import * as support from '@/features/support/routes';
import * as visitors from '@/features/visitors/routes';
import type { PageProps, ParametersOf, ScreenDefinition } from '@/ui/navigation/createScreen';
import type { PagePattern } from '@/ui/navigation/pages';
import * as kit from '@/ui/navigation/sharedModals';

/** Type errors show patterns without a screen. */
export const pages: { [Pattern in PagePattern]: ScreenDefinition<PageProps<Pattern>> } = {
  ...account.pages,
  ...analytics.pages,
  ...benefits.pages,
  ...chats.pages,
  ...community.pages,
  ...desks.pages,
  ...doors.pages,
  ...events.pages,
  ...feed.pages,
  ...integrations.pages,
  ...invoices.pages,
  ...locations.pages,
  ...membership.pages,
  ...notifications.pages,
  ...payments.pages,
  ...rooms.pages,
  ...settings.pages,
  ...shop.pages,
  ...support.pages,
  ...visitors.pages,
};

/** Modal screens above the tabs. */
export const modals = {
  ...kit.sharedModals,
  ...analytics.modals,
  ...benefits.modals,
  ...community.modals,
  ...desks.modals,
  ...events.modals,
  ...feed.modals,
  ...integrations.modals,
  ...invoices.modals,
  ...locations.modals,
  ...payments.modals,
  ...plans.modals,
  ...rooms.modals,
  ...session.modals,
  ...settings.modals,
  ...shop.modals,
  ...support.modals,
  ...visitors.modals,
};

/** Modal screens inside a tab. They stay open when the session expires. */
export const tabModals = { ...account.tabModals, ...notifications.tabModals };

type ModalParamList = ParametersOf<typeof modals & typeof tabModals & typeof visitorDisplayModals>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ModalParamList {}
  }
}
