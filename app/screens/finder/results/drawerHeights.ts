import { Dimensions } from 'react-native';

/** How much of the screen the list of restaurants takes up; the map ends behind its upper edge. */
export const drawerHeights = {
  collapsed: 200,
  behindMap: 170,
  expanded: Dimensions.get('window').height * 0.7,
};
