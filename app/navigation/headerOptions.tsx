import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** How the header of every stack looks. */
export const defaultHeaderOptions: NativeStackNavigationOptions = {
  headerTitleAlign: 'center',
};
