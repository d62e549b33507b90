type LogEntry = { file: string; functionName: string; message?: string };

// A failure may carry the request that failed, with its token and its body: only its message and code are written.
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

/** For addresses in texts: what follows their path may be a token, or a code that opens a gate. */
export const withoutQuery = (text: string) => text.replace(/[?#].*/s, '');

/** For the addresses of requests. A gateway is claimed by its keycode, from which its own token is made too. */
export const withoutSecrets = (address: string) =>
  withoutQuery(address).replace(/(\/devices\/(?:sub)?gateways\/)[^/]+/, '$1****');

const write =
  (level: 'debug' | 'info' | 'warning' | 'error') =>
  ({ file, functionName, message }: LogEntry, ...further: unknown[]) => {
    if (level === 'debug' && !__DEV__) return;
    // Warnings of the platform are silenced, so every level goes out through the plain log.
    console.log(`[${level}] ${file} ${functionName}:`, message ?? '', ...further.map(describeFailure));
  };

export const debug = write('debug');
export const info = write('info');
export const warning = write('warning');
export const error = write('error');
