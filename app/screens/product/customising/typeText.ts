import { localizeString } from '#/core/texts/localizeString';

/** What a component is called within a sentence. */
export function getTypeText(name: string): string {
  switch (name) {
    case 'Main':
      return localizeString('ProductScreen.main');
    case 'Drinks':
      return localizeString('ProductScreen.drink');
    case 'Sides':
      return localizeString('ProductScreen.side');
    default:
      return name;
  }
}
