import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import { borderRadius as radii, colors, spacing } from '#/ui-kit/theme/theme';

const spacingProps = [
  'padding',
  'paddingTop',
  'paddingBottom',
  'paddingLeft',
  'paddingRight',
  'margin',
  'marginTop',
  'marginBottom',
  'marginLeft',
  'marginRight',
] as const;

type LayoutProps = Pick<
  ViewStyle,
  'flexDirection' | 'flexGrow' | 'flexBasis' | 'flexWrap' | 'alignItems' | 'justifyContent'
>;

type Props = { [Name in (typeof spacingProps)[number]]?: keyof typeof spacing } & LayoutProps & {
    backgroundColor?: keyof typeof colors;
    borderRadius?: keyof typeof radii;
    testId?: string;
    children?: ReactNode;
  };

/** The theme's value for a name; undefined for any other name. */
function token<Value>(table: Record<string, Value>, name: string | undefined): Value | undefined {
  return name !== undefined && Object.hasOwn(table, name) ? table[name] : undefined;
}

/** A view whose spaces, colour and corners are theme names, never numbers. */
export function TokenizedView(props: Props) {
  const { flexDirection, flexGrow, flexBasis, flexWrap, alignItems, justifyContent } = props;
  const spaces = spacingProps.flatMap((name) => {
    const space = token(spacing, props[name]);
    return space ? [[name, space]] : [];
  });
  return (
    <View
      style={{
        ...{ flexDirection, flexGrow, flexBasis, flexWrap, alignItems, justifyContent },
        ...Object.fromEntries(spaces),
        backgroundColor: token(colors, props.backgroundColor),
        borderRadius: token(radii, props.borderRadius),
      }}
      testID={props.testId}
    >
      {props.children}
    </View>
  );
}
