// In a browser the developer reads the console.
export const startCrashReports = () => {};
