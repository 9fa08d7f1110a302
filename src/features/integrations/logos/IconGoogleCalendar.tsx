import Svg, { G, Path } from 'react-native-svg';

export function IconGoogleCalendar({ size }: { size: number }) {
  return (
    <Svg width={size} height={size}>
      <G scale={size / 50}>
        <Path d="M8 8h33v33H8z" fill="white" />
        <Path d="M8 8h25v7H15v18H8z" fill="#4285F4" />
        <Path d="M33 8h8v8h-8z" fill="#1967D2" />
        <Path d="M33 16h8v17h-8z" fill="#FBBC04" />
        <Path d="M16 33h17v8H16z" fill="#34A853" />
        <Path d="M8 33h8v8H8z" fill="#188038" />
        <Path d="M33 33h8l-8 8z" fill="#EA4335" />
        <Path d="M19 20h10v3H19z" fill="#1A73E8" />
        <Path d="M19 26h7v3h-7z" fill="#1A73E8" />
      </G>
    </Svg>
  );
}
