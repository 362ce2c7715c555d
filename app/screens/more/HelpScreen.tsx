import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { showWebView } from '#/navigation/actions/showWebView';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';
import { TrackedListItem } from '#/ui-kit/tracked/TrackedListItem';

const pages = [
  { text: 'helpScreen.faq', description: 'helpScreen.faqDescription', link: 'links.faqs' },
  {
    text: 'helpScreen.contact',
    description: 'helpScreen.contactDescription',
    link: 'links.contactUs',
  },
] as const;

/** Where questions are answered. */
export function HelpScreen() {
  const navigation = useNavigation();
  return (
    <ScrollView contentContainerStyle={styles.content} testID="ScrollView:HelpScreen">
      {pages.map(({ text, description, link }, index) => (
        <TrackedListItem
          key={text}
          text={localizeString(text)}
          iconSize={24}
          topDivider={index === 0}
          onPress={() => showWebView(navigation, text, link)}
        >
          <Text type="small">{localizeString(description)}</Text>
        </TrackedListItem>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: spacing.large } });
