import { StyleSheet, View } from 'react-native';

import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { SectionComponent } from '#/ui-kit/orders/SectionComponent';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  header: string;
  icon?: IconName;
  text?: string;
  changeLabel?: string;
  onChange?: () => void;
  /** Places the link beside the header. */
  changeOnHeader?: boolean;
  sectionNoPadding?: boolean;
  small?: boolean;
};

/** The service type of an order, with a link to change it. */
export function OrderTypeSummary({
  header,
  icon,
  text,
  changeLabel = '',
  onChange = () => {},
  changeOnHeader = false,
  sectionNoPadding = false,
  small = false,
}: Props) {
  const type = small ? 'small' : 'medium';
  return (
    <SectionComponent
      header={header}
      textType="subtitle"
      more={changeOnHeader ? changeLabel : ''}
      onPressMore={onChange}
      moreColor="error"
      hideMoreIcon
      noPadding={sectionNoPadding}
    >
      <View style={styles.row}>
        {icon ? <Icon name={icon} /> : null}
        <Text type={type} style={styles.text}>
          {text}
        </Text>
        {changeOnHeader ? null : (
          <BaseLink
            type={type}
            textColor={colors.error}
            linkText={changeLabel}
            onPress={onChange}
          />
        )}
      </View>
    </SectionComponent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  text: { flex: 1 },
});
