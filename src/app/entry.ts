import { registerRootComponent } from 'expo';
import { lazy } from 'react';
import { Platform } from 'react-native';
// Import it at startup, because screen readers only announce changes in live regions that already exist.
import '@/platform/announcements';
import { buildSettings } from '@/platform/buildSettings';
import { App } from './App';

function start() {
  /** `/?gallery` shows the component gallery instead of the app, except in release builds. */
  const isGallery = !buildSettings.isRelease && new URLSearchParams(globalThis.location?.search).has('gallery');
  registerRootComponent(isGallery ? lazy(() => import('@/ui/gallery/ComponentGallery')) : App);
}

// In browsers, start in a microtask. Some libraries throw and catch errors at startup, and for each one the browser
// parses the source of all functions on the call stack, which would include the whole bundle.
if (Platform.OS === 'web') queueMicrotask(start);
else start();
