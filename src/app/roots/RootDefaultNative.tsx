import { StatusBar } from 'expo-status-bar';
import { MiddlewareFCMSyncNative } from '@/app/middlewares/MiddlewareFCMSyncNative';
import { MiddlewareIntercom } from '@/app/middlewares/MiddlewareIntercom';
import { MiddlewareSuite } from '@/app/middlewares/MiddlewareSuite';
import { MiddlewareUnsavedFields } from '@/app/middlewares/MiddlewareUnsavedFields';
import { RootStack } from '@/app/navigators/RootStack';
import { MiddlewareWebSocketChats } from '@/features/chats/client/MiddlewareWebSocketChats';
import { PageWidthProvider } from '@/ui/pages/PageWidthProvider';

/** The normal app, with everything that must not run in kiosk mode. */
export function RootDefaultNative() {
  return (
    <PageWidthProvider>
      <MiddlewareFCMSyncNative />
      <MiddlewareIntercom />
      <MiddlewareSuite />
      <MiddlewareUnsavedFields />
      <StatusBar style="auto" />
      <MiddlewareWebSocketChats>
        <RootStack />
      </MiddlewareWebSocketChats>
    </PageWidthProvider>
  );
}
