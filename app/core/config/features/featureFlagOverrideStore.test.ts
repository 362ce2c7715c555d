import { useFeatureFlagOverrideStore } from '#/core/config/features/featureFlagOverrideStore';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';

test('stored overrides that name no feature are left out', async () => {
  const good = { key: 'a', isEnabled: true, index: 0 };
  const state = { isAllEnabled: true, featureFlags: [null, {}, { key: 1 }, good] };
  const { name = '' } = useFeatureFlagOverrideStore.persist.getOptions();
  await keyValueStorage.setItem(name, JSON.stringify({ state, version: 0 }));
  await useFeatureFlagOverrideStore.persist.rehydrate();
  expect(useFeatureFlagOverrideStore.getState().featureFlags).toEqual([good]);
  useFeatureFlagOverrideStore.getState().deleteAll();
});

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
