import { BottomSheetFlatList } from '@gorhom/bottom-sheet';

export type { BottomSheetFlatListMethods as BottomDrawerListHandle } from '@gorhom/bottom-sheet';

/** The list to use in a drawer. With any other list, scrolling would move the drawer. */
export const BottomDrawerList = BottomSheetFlatList;
