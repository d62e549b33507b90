import type { Context, HonoRequest } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { z } from 'zod';
import { ResponseCodes } from '../wire/codes';

declare module 'hono' {
  interface ContextVariableMap {
    /** Whether a route has read the query */
    isQueryRead?: boolean;
  }
}

/** The cloud sends null for missing values and for empty texts. */
function orNull(this: object, name: string, value: unknown) {
  const isNotFilledIn = value === '' && name !== 'ErrorMessage' && !Array.isArray(this);
  return value === undefined || isNotFilledIn ? null : value;
}

/** Makes every answer of the cloud. */
export const answerWith = (body: unknown, status: ContentfulStatusCode = 200) =>
  new Response(JSON.stringify(body, orNull), { status, headers: { 'Content-Type': 'application/json' } });

/** The cloud's usual answer to a successful request */
export const accepted = (data?: unknown) =>
  answerWith({ Success: true, ErrorCode: 0, ErrorMessage: '', ...(data !== undefined && { Data: data }) });

/** A refusal. The cloud sends most of them with the status of a success. */
export const refused = (code: number, message = 'refused', status: ContentfulStatusCode = 200) =>
  answerWith({ Success: false, ErrorCode: code, ErrorMessage: message }, status);

export const notFound = () => refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'not found', 404);

/** The same answer for a device that does not exist and for one that the sender may not access */
export const deviceNotFound = () => refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'device not found', 404);

/** The cloud has a newer version of the list than the one that the change is based on. */
export const outdated = () => refused(330, 'newer version on cloud', 409);

/** A request that the app should never send. The simulated world records it, and the walk that caused it fails. */
export class Complaint extends HTTPException {
  constructor(message: string) {
    super(400, { message });
  }
}

const checked = <Schema extends z.ZodType>(req: HonoRequest, value: unknown, schema: Schema): z.infer<Schema> => {
  const read = schema.safeParse(value);
  if (read.success) return read.data;
  const [{ path, message }] = read.error.issues;
  throw new Complaint(`${req.method} ${req.path}: ${path.join('.')} ${message}`);
};

/** Reads the request's JSON, which must match the schema exactly: no additional keys, no other spelling. */
export const readBody = async <Schema extends z.ZodType>({ req }: Context, schema: Schema) => {
  if (!req.header('Content-Type')?.startsWith('application/json')) {
    throw new Complaint(`${req.method} ${req.path} does not call its body JSON`);
  }
  const body = await req.json().catch(() => {
    throw new Complaint(`${req.method} ${req.path} carries no JSON`);
  });
  return checked(req, body, schema);
};

/** Reads the query, which must match the schema exactly. */
export const readQuery = <Schema extends z.ZodType>(context: Context, schema: Schema) => {
  context.set('isQueryRead', true);
  return checked(context.req, context.req.query(), schema);
};

/** An optional text in a request. An empty one may come back as the null that the cloud sends for it. */
export const optionalText = z
  .string()
  .nullable()
  .transform((text) => text ?? '');

/** A number in a query. */
export const numeric = z
  .string()
  .regex(/^-?\d+$/)
  .transform(Number);

/** A language in a query, such as it-IT. */
export const cloudLanguage = z
  .string()
  .refine((code) => /^[a-z]{2}-/.test(code) && code.slice(3) === code.slice(0, 2).toUpperCase());

/** The query of a request that only has a language */
export const inLanguage = z.strictObject({ language: cloudLanguage });

/** The query of a technician's request, with the customer for whom it is made */
export const forCustomer = z.strictObject({ userId: numeric.optional() });
