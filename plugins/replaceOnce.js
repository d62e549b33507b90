// Replaces the first occurrence of a text, and throws if there is none, so that a changed template
// can't silently drop an edit.
module.exports = (source, from, to) => {
  if (!source.includes(from)) throw new Error(`The native template no longer holds ${from}`);
  return source.replace(from, to);
};
