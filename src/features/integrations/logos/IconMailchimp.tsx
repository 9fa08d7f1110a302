import Svg, { G, Path } from 'react-native-svg';

export function IconMailchimp({ size }: { size: number }) {
  return (
    <Svg width={size} height={size}>
      <G scale={size / 50}>
        <Path d="M25 4a21 21 0 1 0 0 42a21 21 0 1 0 0-42z" fill="#000000" />
        <Path d="M25 13a12 13 0 1 0 0 26a12 13 0 1 0 0-26z" fill="#ffffff" />
        <Path d="M12 21a4 4 0 1 0 0 8a4 4 0 1 0 0-8z" fill="#ffffff" />
        <Path d="M38 21a4 4 0 1 0 0 8a4 4 0 1 0 0-8z" fill="#ffffff" />
        <Path d="M20 22a2 2 0 1 0 0 4a2 2 0 1 0 0-4z" fill="#000000" />
        <Path d="M30 22a2 2 0 1 0 0 4a2 2 0 1 0 0-4z" fill="#000000" />
        <Path d="M20 31q5 5 10 0l-1-1q-4 3-8 0z" fill="#000000" />
      </G>
    </Svg>
  );
}
