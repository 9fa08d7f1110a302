import { act, render } from '@testing-library/react-native';
import { reducedMotion } from '@/ui/device/reducedMotion';
import { LoopingVideo } from './LoopingVideo';

const mockPlayer = { isPlaying: false, play: () => mockSetPlaying(true), pause: () => mockSetPlaying(false) };
const mockSetPlaying = (isPlaying: boolean) => Object.assign(mockPlayer, { isPlaying });
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));
jest.mock('./useIsInView', () => ({ useIsInView: () => true }));

test('plays a visible video, and pauses it while reduced motion is on', () => {
  render(<LoopingVideo url="/harbor.mp4" />);
  expect(mockPlayer.isPlaying).toBe(true);
  act(() => reducedMotion.set(true));
  expect(mockPlayer.isPlaying).toBe(false);
  act(() => reducedMotion.set(false));
  expect(mockPlayer.isPlaying).toBe(true);
});
