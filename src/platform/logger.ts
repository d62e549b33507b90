type LogEntry = { file: string; functionName: string; message?: string };

// An error may contain the failed request with its token and body, so only its message and code are logged.
export const describeFailure = (failure: unknown): string => {
  if (failure instanceof Error) {
    const { code } = failure as { code?: unknown };
    return JSON.stringify({ message: failure.message, ...(code !== undefined && { code }) });
  }
  try {
    return JSON.stringify(failure) ?? String(failure);
  } catch {
    return String(failure);
  }
};

/** For a text that ends with a URL: the part after the URL's path may contain a token, or a code that opens a gate. */
export const withoutQuery = (text: string) => text.replace(/[?#].*/s, '');

/**
 * For the URL of a request. The request that claims a gateway has the keycode in its path, from which the gateway's
 * token is derived.
 */
export const withoutSecrets = (address: string) =>
  withoutQuery(address).replace(/(\/devices\/(?:sub)?gateways\/)[^/]+/, '$1****');

const write =
  (level: 'debug' | 'info' | 'warning' | 'error') =>
  ({ file, functionName, message }: LogEntry, ...further: unknown[]) => {
    if (level === 'debug' && !__DEV__) return;
    // The platform's warnings are silenced, so every level uses `console.log`.
    console.log(`[${level}] ${file} ${functionName}:`, message ?? '', ...further.map(describeFailure));
  };

export const debug = write('debug');
export const info = write('info');
export const warning = write('warning');
export const error = write('error');
