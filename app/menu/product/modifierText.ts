import { localizeString } from '#/core/texts/localizeString';
import { displayPrice } from '#/core/utils/displayPrice';
import type { ModifierOption } from '#/menu/product/ModifierOption';

export type ChangedModifiers = { added: ModifierOption[]; removed: ModifierOption[] };

export function getChangedModifiers(options: ModifierOption[]): ChangedModifiers {
  return {
    added: options.filter(({ quantity }) => quantity.current > quantity.default),
    removed: options.filter(({ quantity }) => quantity.current < quantity.default),
  };
}

/** The changes in brackets, "(Add Cheese + 50p, No Lettuce)"; empty without any. */
export function getModifierText({ added, removed }: ChangedModifiers): string {
  const add = localizeString('ProductScreen.add');
  const remove = localizeString('ProductScreen.remove');
  const changes = [
    ...added.map(({ name, price }) => `${add} ${name} + ${displayPrice(price)}`),
    ...removed.map(({ name }) => `${remove} ${name}`),
  ];
  return changes.length > 0 ? `(${changes.join(', ')})` : '';
}
