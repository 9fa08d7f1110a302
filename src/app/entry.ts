import { registerRootComponent } from 'expo';
import { lazy } from 'react';
// Screen readers tell what comes into a place that they know: in the browser it has to be there from the start.
import '@/platform/announcements';
import { buildSettings } from '@/platform/buildSettings';
import { App } from './App';

/** "/?gallery" in the browser shows the components of the kit in place of the app, except in released builds. */
const isGallery = !buildSettings.isRelease && new URLSearchParams(globalThis.location?.search).has('gallery');

registerRootComponent(isGallery ? lazy(() => import('@/ui/gallery/Gallery')) : App);
