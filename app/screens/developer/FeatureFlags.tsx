import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { useFeatureFlagOverrideStore } from '#/core/config/features/featureFlagOverrideStore';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { alertBox, confirmBox } from '#/core/platform/screen/alertBox';
import { getDotNotationKeys } from '#/core/records/getDotNotationKeys';
import { FeatureFlagRow } from '#/screens/developer/FeatureFlagRow';
import { OnOffButton } from '#/screens/developer/OnOffButton';
import { SuggestionButton } from '#/screens/developer/SuggestionButton';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { CustomTextInput } from '#/ui-kit/components/inputs/CustomTextInput';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

const SHOWN_SUGGESTIONS = 3;

/** Switches remote features on or off on this phone alone. */
export function FeatureFlags() {
  const { isProd } = useConfig();
  const features = useFeaturesStore((state) => state.features);
  const overrides = useFeatureFlagOverrideStore();
  const [text, setText] = useState('');
  const [suggestions, setSuggestions] = useState<string[]>([]);

  const knownKeys = getDotNotationKeys(features ?? {});
  const suggestionsLeft = suggestions.length - SHOWN_SUGGESTIONS;

  function changeText(next: string) {
    if (!isProd && next.length > 3) {
      const wanted = next.toLowerCase();
      const matches = knownKeys.filter((key) => key.toLowerCase().includes(wanted));
      setSuggestions(matches.sort((a, b) => a.localeCompare(b)));
    }
    setText(next);
  }

  function add(key: string) {
    if (!isProd && !knownKeys.includes(key)) {
      alertBox('Invalid feature', 'Please pick a valid feature');
      return;
    }
    overrides.add(key, true);
    setText('');
    setSuggestions([]);
  }

  function confirmDeletion() {
    const message = 'Doing this will remove all overrides';
    confirmBox('Remove all overrides?', message, overrides.deleteAll);
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={styles.tools}>
        <View style={styles.line}>
          <Text>Master override</Text>
          <OnOffButton
            isEnabled={overrides.isAllEnabled}
            accessibilityLabel="Master override"
            onPress={overrides.masterToggle}
            testID="FeatureFlag:ToggleAllButton"
          />
          <View style={styles.buttons}>
            {!isProd && overrides.disabledFeatures.length > 0 ? (
              <Button
                type="tertiary"
                size="small"
                text="Add Disabled"
                onPress={() => overrides.disabledFeatures.forEach(({ key }) => add(key))}
                testID="FeatureFlag:AddDisabledButton"
              />
            ) : null}
            <Button
              type="tertiary"
              size="small"
              text="Remove All"
              onPress={confirmDeletion}
              testID="FeatureFlag:DeleteAllButton"
            />
          </View>
        </View>
        <View style={styles.line}>
          <View style={styles.input}>
            <CustomTextInput
              placeholder="Add new override..."
              value={text}
              onChangeText={changeText}
              onSubmitEditing={() => add(text)}
              autoCapitalize="none"
              autoCorrect={false}
              testID="FeatureFlag:AddText"
            />
          </View>
          <Icon
            name="qtyPlus"
            accessibilityLabel="Add"
            onPress={() => add(text)}
            testID="FeatureFlag:AddButton"
          />
        </View>
        {suggestions.slice(0, SHOWN_SUGGESTIONS).map((key, position) => (
          <SuggestionButton
            key={key}
            name={key}
            onPress={() => add(key)}
            testID={`FeatureFlag:ToggleButton:${position}`}
          />
        ))}
        {suggestionsLeft > 0 ? (
          <Pressable accessibilityRole="button" onPress={() => setSuggestions([])}>
            <Text type="medium">{`+ ${suggestionsLeft} suggestions (Press here to clear)`}</Text>
          </Pressable>
        ) : null}
      </View>
      {overrides.featureFlags.map((flag, position) => (
        <FeatureFlagRow
          key={flag.key}
          flag={flag}
          position={position}
          onToggle={overrides.toggle}
          onDelete={overrides.deleteOne}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  tools: { gap: spacing.small, padding: spacing.medium },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.small },
  buttons: { flexDirection: 'row', gap: spacing.xSmall, marginLeft: 'auto' },
  input: { flex: 1 },
});
