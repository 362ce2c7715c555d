import { Text } from '#/ui-kit/components/texts/Text';

export type FormFieldHeaderProps = { label: string };

/** The label above a form field. */
export function FormFieldHeader({ label }: FormFieldHeaderProps) {
  return <Text type="small">{label}</Text>;
}
