export { Circle, default as Svg, Path } from 'react-native-svg';
