import { act, render } from '@testing-library/react-native';
import { reducedMotion } from '@/ui/device/reducedMotion';
import { LoopingVideo } from './LoopingVideo';

const mockPlayer = { isPlaying: false, play: () => mockSetPlaying(true), pause: () => mockSetPlaying(false) };
const mockSetPlaying = (isPlaying: boolean) => Object.assign(mockPlayer, { isPlaying });
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));
jest.mock('./useIsInView', () => ({ useIsInView: () => true }));

test('a film in view plays, but for people who want less motion, also when they say so meanwhile', () => {
  render(<LoopingVideo url="/harbor.mp4" />);
  expect(mockPlayer.isPlaying).toBe(true);
  act(() => reducedMotion.set(true));
  expect(mockPlayer.isPlaying).toBe(false);
  act(() => reducedMotion.set(false));
  expect(mockPlayer.isPlaying).toBe(true);
});
