import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { catalogue } from '#/stories/catalogue';

/** The catalogue as a screen. It opens with the story last looked at. */
export const ComponentCatalogueRoot = catalogue.getStorybookUI({ storage: keyValueStorage });
