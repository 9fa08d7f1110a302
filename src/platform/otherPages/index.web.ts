import type { OtherPages } from './types';

const channel = new BroadcastChannel('viewer');

export const tellOtherPages: OtherPages['tellOtherPages'] = (userRef) => channel.postMessage(userRef);

export const subscribeToOtherPages: OtherPages['subscribeToOtherPages'] = (listener) => {
  const tell = ({ data }: MessageEvent<string | null | undefined>) => listener(data);
  channel.addEventListener('message', tell);
  return () => channel.removeEventListener('message', tell);
};
