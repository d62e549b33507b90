/**
 * Contract of a string store: every call is asynchronous, and a read may give undefined.
 */
export interface KeyValueStorage {
  getString(key: string): Promise<string | undefined>;
  set(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}
