// In a browser the developer reads the console.
export const startCrashReports = () => {};

export const reportCrash = (failure: unknown) => console.error(failure);
