/* global __dirname */
const { readdirSync, readFileSync } = require('node:fs');
const { join, relative } = require('node:path');

/** Names that several files may export, and why none can be taken for another. */
const shared = {
  testIds: 'each belongs to the component of its file',
  testIDs: 'each belongs to the component of its file',
  FIELDS: 'each belongs to the form of its file',
  ServiceType: 'one is a type, the other a value, so that the compiler refuses the wrong one',
};

const leftOut = /(\.(test|samples|stories)|Fixture)\.tsx?$/;
const declaration =
  /^export (?:async |abstract )?(?:function\*?|const|let|class|type|interface|enum) (\w+)/gm;

/** The same for all that a module has for phones and browsers. */
const moduleOf = (file) =>
  relative(__dirname, file).replace(/(\.(web|native|ios|android))?\.tsx?$/, '');

/** The modules that define each exported name. Names that are only passed on don't count. */
function scan() {
  const modules = new Map();
  for (const entry of readdirSync(join(__dirname, 'app'), { recursive: true })) {
    if (!/\.tsx?$/.test(entry) || leftOut.test(entry)) continue;
    const file = join(__dirname, 'app', entry);
    for (const [, name] of readFileSync(file, 'utf8').matchAll(declaration)) {
      modules.set(name, (modules.get(name) ?? new Set()).add(moduleOf(file)));
    }
  }
  return modules;
}

let modules;

/** Refuses an exported name that another file has taken: an import could pick the wrong one. */
const noTwins = {
  meta: {
    messages: {
      twin: '{{other}} exports another "{{name}}". Give one of them a name that says what differs, or keep one if both do the same.',
    },
  },
  create(context) {
    if (leftOut.test(context.filename)) return {};
    modules ??= scan();
    const own = moduleOf(context.filename);

    return {
      'ExportNamedDeclaration[declaration]'({ declaration: { id, declarations = [{ id }] } }) {
        for (const { id: node } of declarations) {
          const other = [...(modules.get(node.name) ?? [])].find((module) => module !== own);
          if (!other || Object.hasOwn(shared, node.name)) continue;
          context.report({ node, messageId: 'twin', data: { other, name: node.name } });
        }
      },
    };
  },
};

module.exports = { noTwins };
