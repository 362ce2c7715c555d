import type { AccessibilityActionEvent } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { useLinkHandlers } from '#/navigation/actions/useLinkHandlers';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';

export const testIds = { privacy: 'Text:Privacy', terms: 'Text:Terms' } as const;

/** Opens the label's links for screen readers, which hear a check box and its label as one. */
export function useTermsActions() {
  const { onPrivacy, onTerms } = useLinkHandlers();
  return {
    accessibilityActions: [
      { name: 'privacy', label: localizeString('signUpEmail.privacyPolicy') },
      { name: 'terms', label: localizeString('signUpEmail.termsAndConditions') },
    ],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      nativeEvent.actionName === 'terms' ? onTerms() : onPrivacy(),
  };
}

/** What a new member agrees to, with links to it. */
export function TermsLabel() {
  const { onPrivacy, onTerms } = useLinkHandlers();
  return (
    <Text type="medium">
      {localizeString('signUpEmail.bySigningUp')}
      <BaseLink
        type="medium"
        linkText={localizeString('signUpEmail.privacyPolicy')}
        onPress={onPrivacy}
        testID={testIds.privacy}
      />
      {localizeString('signUpEmail.and')}
      <BaseLink
        type="medium"
        linkText={localizeString('signUpEmail.termsAndConditions')}
        onPress={onTerms}
        testID={testIds.terms}
      />
      {localizeString('signUpEmail.and')}
      {localizeString('signUpEmail.ageRestriction')}
    </Text>
  );
}
