import { withGradleProperties, type ConfigPlugin } from 'expo/config-plugins';

/**
 * Gives Android's key-value storage room for the menus of many restaurants. Its default of 6 MB is
 * full with four menus, and then nothing more is kept.
 */
const withRoomForItems: ConfigPlugin = (config) =>
  withGradleProperties(config, (project) => {
    project.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '50' });
    return project;
  });

export default withRoomForItems;
