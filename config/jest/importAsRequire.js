/** Jest has no `import()` without experimental flags. */
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (!path.get('callee').isImport()) return;
      const [file] = path.node.arguments;
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${file}))`);
    },
  },
});
