import { accepted, operationsOf, refuse } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { VYKA_ACTIONS } from './vyka.actionTypes';

type ActionKey = keyof typeof VYKA_ACTIONS;
type Answer = { success?: boolean; errorMessage?: string; errorCode?: number };

/** `gatewayId`, and the call's other arguments under the given names. */
type ArgumentOf<Names, Values extends unknown[]> = { gatewayId: number } & {
  [Position in keyof Values as Position extends keyof Names & `${number}`
    ? Names[Position] & string
    : never]: Values[Position];
};

/** Turns a successful answer into the operation's result. */
type Outcome<Given, Argument, Result> = (answer: Given, refusal: ThunkError, argument: Argument) => Result;

/** The operations whose errors include the cloud's error code. The others have only its message. */
const TELLS_CODE: ActionKey[] = [
  'ADD_UNIT',
  'ADD_TAG',
  'FETCH_RULES',
  'FETCH_TIMESLICES',
  'CREATE_TIMESLICE',
  'EDIT_TIMESLICE',
  'DELETE_TIMESLICE',
];

export const operation = operationsOf('vyka.thunks');

const nameOf = (key: ActionKey) => key.toLowerCase().replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());

/** Makes an operation from a function of `vykaApi`. `names` are the names of its arguments after `gatewayId`. */
export const vykaOperation = <
  Given extends Answer,
  Values extends unknown[],
  const Names extends { [Position in keyof Values]: string },
  Result,
>(
  key: ActionKey,
  call: (gatewayId: number, ...values: Values) => Promise<Given>,
  names: Names,
  outcome: Outcome<Given, ArgumentOf<Names, Values>, Result>,
) =>
  operation<Result, ArgumentOf<Names, Values>>(VYKA_ACTIONS[key], nameOf(key), async (argument) => {
    const values = names.map((name) => argument[name as keyof typeof argument]) as Values;
    // The cloud takes a request with an empty identifier as one for all records: a deletion would delete them all.
    if (values.includes('')) refuse({ message: 'NO DATA' });
    const answer = await call(argument.gatewayId, ...values);
    const refusal = { message: answer.errorMessage, code: TELLS_CODE.includes(key) ? answer.errorCode : undefined };
    return outcome(accepted(answer, refusal), refusal, argument);
  });
