import { BaseLink, type BaseLinkProps } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = Omit<BaseLinkProps, 'linkText'> & {
  /** The whole sentence. */
  translation: string;
  /** The words of the sentence that are the link; if the sentence lacks them, they follow it. */
  linkText?: string;
};

/** A sentence in which a few words are a link. */
export function Link({ translation, linkText, ...link }: Props) {
  if (!linkText) return <Text type={link.type}>{translation}</Text>;
  const [before] = translation.split(linkText, 1);
  return (
    <Text type={link.type}>
      {before}
      <BaseLink linkText={linkText} {...link} />
      {translation.slice(before.length + linkText.length)}
    </Text>
  );
}
