// In a browser, developers read errors in the console.
export const startCrashReports = () => {};

export const reportCrash = (failure: unknown) => console.error(failure);
