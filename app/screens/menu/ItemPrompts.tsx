import { ChangedYourMindModal } from '#/ordering/itemValidator/ChangedYourMindModal';
import { UpsellPrompt } from '#/ordering/itemValidator/UpsellPrompt';
import type { useItemValidator } from '#/ordering/itemValidator/useItemValidator';

type Props = Omit<
  ReturnType<typeof useItemValidator>,
  'checkItemValidity' | 'getIsItemInMenu' | 'getUpsellItem'
>;

/** What a press on a row of the menu may ask before it opens a page. */
export function ItemPrompts(prompts: Props) {
  return (
    <>
      <UpsellPrompt
        upsellPromptData={prompts.upsellPromptData}
        isUpsellPromptVisible={prompts.isUpsellPromptAvailable}
      />
      <ChangedYourMindModal
        modalData={prompts.modalData}
        isModalVisible={prompts.isModalVisibile}
      />
    </>
  );
}
