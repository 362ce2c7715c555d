/* global __dirname */
const { readdirSync, readFileSync } = require('node:fs');
const { join, relative } = require('node:path');

/** Names that may exist several times, and why none can be taken for another. */
const shared = {
  testIds: 'each belongs to the component of its file',
  testIDs: 'each belongs to the component of its file',
  FIELDS: 'each belongs to the form of its file',
  ServiceType: 'one is a type, the other a value, so that the compiler refuses the wrong one',
  delay: 'one is an option of the GraphQL client',
  getInitialURL: 'the navigation library asks for this name',
  subscribe: 'the navigation library asks for this name',
  getActiveRestaurant: 'the function reads with the selector',
  setActiveRestaurant: 'the function dispatches the action',
  setModeType: 'the function dispatches the action',
  setServiceType: 'the function dispatches the action',
  logInWithPermissions: "the function calls the SDK's",
  getOrderStatus: 'one asks the service, the other names a status',
  getPermanentToken: 'one reads the phone, the other the state that it is given',
  getUser: 'one asks the service, the other reads the state that it is given',
  setTokens: 'one writes to the phone, the other makes an action',
};

const leftOut = /(\.(test|samples|stories)|Fixture)\.tsx?$/;
const declaration =
  /^export (?:async |abstract )?(?:function\*?|const|let|class|type|interface|enum) (\w+)/gm;
const exportedObject = /^export const \w+(?:: [^=]+)? = \{\n[^]*?^\}/gm;
const member = /^ {2}(?:async )?(\w+)(,$|\(|<|: (?:async )?(?:\(|\w+ =>))/gm;

/** The same for all that a module has for phones and browsers. */
const moduleOf = (file) =>
  relative(__dirname, file).replace(/(\.(web|native|ios|android))?\.tsx?$/, '');

/** The names that a file exports, and those of the functions in its exported objects. */
function listNames(text) {
  const isOwnFunction = (name) =>
    new RegExp(`^(?:async )?function ${name}\\b|^const ${name} = [^{[]`, 'm').test(text);
  const exported = [...text.matchAll(declaration)].map((match) => ({
    name: match[1],
    index: match.index,
    isMember: false,
  }));
  const members = [...text.matchAll(exportedObject)].flatMap((object) =>
    [...object[0].matchAll(member)]
      // What is imported and passed on is the same function.
      .filter(([, name, end]) => end !== ',' || isOwnFunction(name))
      .map((match) => ({ name: match[1], index: object.index + match.index, isMember: true })),
  );
  return [...exported, ...members];
}

/** Where each name is defined. */
function scan() {
  const places = new Map();
  for (const entry of readdirSync(join(__dirname, 'app'), { recursive: true })) {
    if (!/\.tsx?$/.test(entry) || leftOut.test(entry)) continue;
    const file = join(__dirname, 'app', entry);
    for (const { name, isMember } of listNames(readFileSync(file, 'utf8'))) {
      if (!places.has(name)) places.set(name, []);
      places.get(name).push({ module: moduleOf(file), isMember });
    }
  }
  return places;
}

let places;

/**
 * Refuses an exported name that another file has taken, be it for a function in an object: an import
 * could pick the wrong one. Two objects may have functions of the same name.
 */
const noTwins = {
  meta: {
    messages: {
      twin: '{{other}} has another "{{name}}". Give one of them a name that says what differs, or keep one if both do the same.',
    },
  },
  create(context) {
    const { filename, sourceCode } = context;
    if (leftOut.test(filename)) return {};
    places ??= scan();
    const own = moduleOf(filename);

    return {
      Program() {
        for (const { name, index, isMember } of listNames(sourceCode.text)) {
          const twin = places
            .get(name)
            ?.find((place) => place.module !== own && !(isMember && place.isMember));
          if (!twin || Object.hasOwn(shared, name)) continue;
          const loc = sourceCode.getLocFromIndex(index);
          context.report({ loc, messageId: 'twin', data: { other: twin.module, name } });
        }
      },
    };
  },
};

module.exports = { noTwins };
