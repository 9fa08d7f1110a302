import { StatusBar } from 'expo-status-bar';
import { MiddlewareIntercom } from '@/app/middlewares/MiddlewareIntercom';
import { MiddlewareSuite } from '@/app/middlewares/MiddlewareSuite';
import { RootStack } from '@/app/navigators/RootStack';
import { MiddlewareWebSocketChats } from '@/features/chats/client/MiddlewareWebSocketChats';
import { PageWidthProvider } from '@/ui/pages/PageWidthProvider';

/** The normal app. What runs only here, and stops when the device turns into a kiosk, is mounted here. */
export function RootDefaultNative() {
  return (
    <PageWidthProvider>
      <MiddlewareIntercom />
      <MiddlewareSuite />
      <StatusBar style="auto" />
      <MiddlewareWebSocketChats>
        <RootStack />
      </MiddlewareWebSocketChats>
    </PageWidthProvider>
  );
}
