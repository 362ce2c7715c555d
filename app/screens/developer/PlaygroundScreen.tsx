import { SafeAreaView } from 'react-native-safe-area-context';

/** Empty: room to try out a piece while it is being built. */
export function PlaygroundScreen() {
  return <SafeAreaView style={{ flex: 1 }} testID="View:Playground" />;
}
