import { localizeString } from '#/core/texts/localizeString';

type Figures = { kJ?: number | null; kcal?: number | null } | null | undefined;

/** The energy of a component or modifier, "1305 kJ/312 kcal", or that it isn't known. */
export function getNutritionText(figures: Figures): string {
  const { kJ, kcal } = figures ?? {};
  if (kJ == null || kcal == null) return localizeString('nutrition.caloriesUnavailable');
  const kilojoule = localizeString('nutrition.kilojoule');
  const kilocalorie = localizeString('nutrition.kilocalorie');
  return `${kJ} ${kilojoule}/${kcal} ${kilocalorie}`;
}
