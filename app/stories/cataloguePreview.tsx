import type { Decorator, Parameters } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';

const centre: Decorator = (Story, { parameters }) =>
  parameters.centered ? (
    <View style={styles.centred}>
      {/* Some pieces, such as buttons, stretch in a row. */}
      <View>
        <Story />
      </View>
    </View>
  ) : (
    <Story />
  );

/** What every story of the catalogue is drawn through. */
export const decorators = [centre];

export const parameters: Parameters = {
  layout: 'centered',
  controls: { matchers: { color: /(background|color)$/i, date: /Date$/ } },
};

const styles = StyleSheet.create({
  centred: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
