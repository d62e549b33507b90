import type { Envelope } from '../answers';

// A transformer in this folder that reads a list without a fallback needs that list: if the answer lacks it, the call
// fails, and the store keeps its data.

/** A record as the cloud or the board library writes it: the same field names with a capital initial. */
export type Wire<Fields> = { [Name in keyof Fields as Capitalize<string & Name>]: Fields[Name] };

/** An envelope whose `Data` must be present. */
export type FullEnvelope<Data> = Envelope<Data> & { Data: Data };

type Renamed<Fields> = { [Name in keyof Fields as Uncapitalize<string & Name>]: Fields[Name] };

/** For text fields that `makeReadable` does not know by their name, such as `Code`, which is a number in an error. */
export const textOrNone = (value: unknown) => (typeof value === 'string' ? value : undefined);

export const listOrNone = <Item>(value?: Item[]) => (Array.isArray(value) ? value : undefined);

/** Copies the named fields, with a small initial. Fields that are missing in the source stay undefined. */
export const fieldsOf = <Source extends object, Name extends string & keyof Source>(
  source: Source | undefined,
  ...names: Name[]
) =>
  Object.fromEntries(names.map((name) => [name[0].toLowerCase() + name.slice(1), source?.[name]])) as Renamed<
    Pick<Source, Name>
  >;

export const transformerGeneric = ({ Success, ErrorCode, ErrorMessage }: Envelope) => ({
  success: Success,
  errorCode: ErrorCode,
  errorMessage: ErrorMessage,
});

/** The cloud may accept a request that the board then does not carry out. Without `Executed` it counts as failed. */
export const transformerGenericWithExecutedResponse = (body: Envelope<{ Executed?: boolean }>) => ({
  ...transformerGeneric(body),
  success: body.Success && body.Data?.Executed,
});
