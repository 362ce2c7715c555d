import { StyleSheet, Text, View } from 'react-native';

export function AppWrapper() {
  return (
    <View style={styles.screen}>
      <Text>Vexa</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
