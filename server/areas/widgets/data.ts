import {
  WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED,
  WIDGET_ITEM_TYPE_CNAME_NOT_VALID,
  type WidgetItem,
} from '@/data/records/widgetItem';

interface WidgetsData {
  /** Settings that the owner of the network still has to complete. */
  notices: WidgetItem[];
}
declare module '../../data/data' {
  interface Data extends WidgetsData {}
}

export const createData = (): WidgetsData => ({
  notices: [
    {
      type: WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED,
      message: 'Accept the new agreement in your Apple developer account to keep the app in the store.',
    },
    { type: WIDGET_ITEM_TYPE_CNAME_NOT_VALID },
  ],
});
