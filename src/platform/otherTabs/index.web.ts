import type { OtherTabs } from './types';

const channel = new BroadcastChannel('viewer');

export const broadcastToOtherTabs: OtherTabs['broadcastToOtherTabs'] = (userRef) => channel.postMessage(userRef);

export const subscribeToOtherTabs: OtherTabs['subscribeToOtherTabs'] = (listener) => {
  const tell = ({ data }: MessageEvent<string | null | undefined>) => listener(data);
  channel.addEventListener('message', tell);
  return () => channel.removeEventListener('message', tell);
};
