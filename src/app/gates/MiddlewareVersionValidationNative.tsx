import { type ReactNode, useEffect, useState } from 'react';
import { EXCEPTION_DEPRECATED_APP_VERSION } from '@/data/api/exceptions';
import { sendRequest } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { selectNetwork } from '@/data/selectors/network';
import { useAppStore } from '@/data/store/hooks';
import { subscribeToAppState } from '@/platform/appState';
import { device } from '@/platform/device';
import { PageAppOutdated } from '../pages/PageAppOutdated';

/** Replaces the app by an update page if the server no longer supports this build. */
export function MiddlewareVersionValidationNative({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [isOutdated, setIsOutdated] = useState(false);

  useEffect(() => {
    const check = async () => {
      const networkRef = selectNetwork(store.getState()).id;
      try {
        await sendRequest(get('/mobile/v1.0/version', { versionCode: device.buildNumber, networkRef }));
      } catch (error) {
        // Ignore other errors, which say nothing about the version.
        if ((error as { type?: string }).type === EXCEPTION_DEPRECATED_APP_VERSION) setIsOutdated(true);
      }
    };
    check();
    return subscribeToAppState((appState) => {
      if (appState === 'active') check();
    });
  }, [store]);

  return isOutdated ? <PageAppOutdated /> : children;
}
