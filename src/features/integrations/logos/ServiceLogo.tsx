import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import type { IntegrationService } from '@/data/records/integrationServices';
import { serviceLogos } from './serviceLogos';

export function ServiceLogo({ service, size }: { service: IntegrationService; size: number }) {
  // In browsers, ids of SVG gradients must be unique in the whole document.
  const id = useId();
  const { viewBox, shapes } = serviceLogos[service];
  return (
    <Svg width={size} height={size} viewBox={viewBox}>
      {shapes.map(({ fill, path }, index) => {
        if (typeof fill === 'string') return <Path key={path} d={path} fill={fill} />;
        const gradientId = `${id}${index}`;
        return [
          <Defs key={gradientId}>
            <LinearGradient id={gradientId} x1="0" y1="0" x2="1" y2="1">
              <Stop offset="0" stopColor={fill[0]} />
              <Stop offset="1" stopColor={fill[1]} />
            </LinearGradient>
          </Defs>,
          <Path key={path} d={path} fill={`url(#${gradientId})`} />,
        ];
      })}
    </Svg>
  );
}
