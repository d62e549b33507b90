import type { Envelope } from '../answers';

// Here and in the other transformers of this folder, a list without a fallback is one that must be there: a call whose
// answer lacks it fails, and what is held stays.

/** A record of the cloud or of the board library. Its fields are named as here, with a capital initial. */
export type Wire<Fields> = { [Name in keyof Fields as Capitalize<string & Name>]: Fields[Name] };

/** An answer that cannot be read without its payload. */
export type FullEnvelope<Data> = Envelope<Data> & { Data: Data };

type Renamed<Fields> = { [Name in keyof Fields as Uncapitalize<string & Name>]: Fields[Name] };

/** For a field whose name does not tell `makeReadable` that it is a text: an error's `Code` is a number. */
export const textOrNone = (value: unknown) => (typeof value === 'string' ? value : undefined);

export const listOrNone = <Item>(value?: Item[]) => (Array.isArray(value) ? value : undefined);

/** The named fields, unchanged, under their names here. What was not sent stays absent. */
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

/** The cloud may accept a request that the board then does not carry out, or not say whether it did. */
export const transformerGenericWithExecutedResponse = (body: Envelope<{ Executed?: boolean }>) => ({
  ...transformerGeneric(body),
  success: body.Success && body.Data?.Executed,
});
