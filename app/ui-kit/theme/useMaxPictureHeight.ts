import { useWindowDimensions } from 'react-native';

/** The most that a picture above a text or a button may take: in a low window, nothing would tell of them. */
export const useMaxPictureHeight = () => useWindowDimensions().height * 0.4;
