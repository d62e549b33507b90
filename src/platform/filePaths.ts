/** Whether a text from outside is safe as the name of one file or folder. */
export const isSafeName = (name: string) => !['', '.', '..'].includes(name) && !/[/\\\0]/.test(name);

/** Splits a path into its names. Throws if the path could lead out of the app's folder. */
export const namesOf = (path: string) => {
  const names = path.split('/');
  if (!names.every(isSafeName)) throw new Error(`Not a safe path: ${path}`);
  return names;
};
