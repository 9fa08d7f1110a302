import { registerRootComponent } from 'expo';
import { lazy } from 'react';
import { Platform } from 'react-native';
// Screen readers tell what comes into a place that they know: in the browser it has to be there from the start.
import '@/platform/announcements';
import { buildSettings } from '@/platform/buildSettings';
import { App } from './App';

function start() {
  /** "/?gallery" in the browser shows the components of the kit in place of the app, except in released builds. */
  const isGallery = !buildSettings.isRelease && new URLSearchParams(globalThis.location?.search).has('gallery');
  registerRootComponent(isGallery ? lazy(() => import('@/ui/gallery/Gallery')) : App);
}

// Some libraries throw and catch errors as they start. For each, browsers read once more all code that waits for them:
// started from here, that would be the whole bundle.
if (Platform.OS === 'web') queueMicrotask(start);
else start();
