import type { Context, HonoRequest } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { z } from 'zod';
import { ResponseCodes } from '../wire/codes';

declare module 'hono' {
  interface ContextVariableMap {
    /** Whether anybody has looked at what stands behind the "?". */
    isQueryRead?: boolean;
  }
}

/** The cloud says null for what it has not got, and for a text that nobody has filled in. */
function orNull(this: object, name: string, value: unknown) {
  const isNotFilledIn = value === '' && name !== 'ErrorMessage' && !Array.isArray(this);
  return value === undefined || isNotFilledIn ? null : value;
}

/** What every answer of the cloud is sent with. */
export const answerWith = (body: unknown, status: ContentfulStatusCode = 200) =>
  new Response(JSON.stringify(body, orNull), { status, headers: { 'Content-Type': 'application/json' } });

/** The cloud's usual answer. */
export const accepted = (data?: unknown) =>
  answerWith({ Success: true, ErrorCode: 0, ErrorMessage: '', ...(data !== undefined && { Data: data }) });

/** A refusal, as the cloud sends most of them: with the status of a success. */
export const refused = (code: number, message = 'refused', status: ContentfulStatusCode = 200) =>
  answerWith({ Success: false, ErrorCode: code, ErrorMessage: message }, status);

export const notFound = () => refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'not found', 404);

/** Whoever may not reach a device learns no more than that it isn't there. */
export const deviceNotFound = () => refused(ResponseCodes.RESP_CODE_NOT_FOUND, 'device not found', 404);

/** The cloud holds a newer version of the list that was to be changed. */
export const outdated = () => refused(330, 'newer version on cloud', 409);

/** Something the app should never send. The world notes it, and a walk that caused it fails. */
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

/** The request's JSON, which must have exactly this form: no other key, no other case. */
export const readBody = async <Schema extends z.ZodType>({ req }: Context, schema: Schema) => {
  if (!req.header('Content-Type')?.startsWith('application/json')) {
    throw new Complaint(`${req.method} ${req.path} does not call its body JSON`);
  }
  const body = await req.json().catch(() => {
    throw new Complaint(`${req.method} ${req.path} carries no JSON`);
  });
  return checked(req, body, schema);
};

/** What stands behind the "?", under the same rule. */
export const readQuery = <Schema extends z.ZodType>(context: Context, schema: Schema) => {
  context.set('isQueryRead', true);
  return checked(context.req, context.req.query(), schema);
};

/** A number in a query. */
export const numeric = z
  .string()
  .regex(/^-?\d+$/)
  .transform(Number);

/** A language in a query, such as it-IT. */
export const cloudLanguage = z
  .string()
  .refine((code) => /^[a-z]{2}-/.test(code) && code.slice(3) === code.slice(0, 2).toUpperCase());

/** The query of whoever asks for texts and nothing else. */
export const inLanguage = z.strictObject({ language: cloudLanguage });

/** The query of a technician who may be acting for a customer. */
export const forCustomer = z.strictObject({ userId: numeric.optional() });
