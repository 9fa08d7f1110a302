import { Animated } from 'react-native';
import { useTimingAnimation } from '@/ui/device/useTimingAnimation';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';

interface IconRotatableProps {
  name: MaterialIconName;
  color: string;
  size: number;
  /** Rotates the icon by 45°, which turns a plus into a cross. */
  isRotated?: boolean;
}

export function IconRotatable({ name, color, size, isRotated = false }: IconRotatableProps) {
  const turn = useTimingAnimation(isRotated ? 1 : 0, isRotated ? 250 : 200);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  return (
    <Animated.View style={{ width: size, height: size, transform: [{ rotate }] }}>
      <MaterialIcon name={name} size={size} color={color} />
    </Animated.View>
  );
}
