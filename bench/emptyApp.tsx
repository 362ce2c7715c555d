import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

/** What the stack costs by itself: the app's own figures are read against this one's. */
registerRootComponent(function EmptyApp() {
  return (
    <View>
      <Text>Empty</Text>
    </View>
  );
});
