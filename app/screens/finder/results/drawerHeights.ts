/** How much of the screen the list of restaurants takes up; the map ends behind its upper edge. */
export const drawerHeights = {
  collapsed: 200,
  behindMap: 170,
  /** A part of the screen, which changes when a browser's phone is turned. */
  expanded: 0.7,
};
