import { useFeatureFlagOverrideStore } from '#/core/config/featureFlagOverrideStore';

test('overrides are addressed by position, and adding one never changes another', () => {
  const { add, deleteOne, toggle } = useFeatureFlagOverrideStore.getState();
  ['a', 'b', 'c'].forEach((key) => add(key, true));
  const before = useFeatureFlagOverrideStore.getState();
  add('b', false);
  expect(useFeatureFlagOverrideStore.getState()).toBe(before);

  deleteOne(0);
  toggle(1);
  expect(useFeatureFlagOverrideStore.getState().featureFlags).toEqual([
    { key: 'b', isEnabled: true, index: 1 },
    { key: 'c', isEnabled: false, index: 2 },
  ]);
});
