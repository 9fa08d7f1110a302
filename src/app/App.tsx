import { Text } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';

export function App() {
  return <Text>{buildSettings.networkId}</Text>;
}
