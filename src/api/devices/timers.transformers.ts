/*
 * Reads the answers about timers and special days, which share one transformer for their
 * information and one for additions. Each list is read item by item, and its meta data is read
 * apart from the items. Success depends on the envelope and also on whether the expected content
 * is there.
 */
import type {
  SpecialDay,
  SpecialDayRequest,
  Timer,
  TimerListMeta,
  TimerRequest,
  TimersInfo,
} from '../../domain/records/timers';
import { type Envelope, withData, withIdentifier } from '../answers';
import { fieldsOf, listOrNone, transformerGeneric, type Wire } from './generic.transformers';

/**
 * On the wire the description belongs to the control item, and the item itself may be null.
 */
type WireTimersInfo = Omit<TimersInfo, 'ControlItem'> & {
  ControlItem?: (TimersInfo['ControlItem'] & { Description?: string }) | null;
};

type ListEnvelope<Item> = Envelope<{ Items?: Item[]; Meta?: Wire<TimerListMeta> }>;

/**
 * Only the minutes change their names; the other fields, with the position, pass through.
 */
const readTimer = ({ StartMin, EndMin, ...timer }: TimerRequest): Timer => ({
  ...timer,
  StartMinute: StartMin,
  EndMinute: EndMin,
});

/**
 * The cloud counts years from 2000, so 27 becomes 2027.
 */
const readSpecialDay = ({ StartMin, EndMin, Year, ...day }: SpecialDayRequest): SpecialDay => ({
  ...day,
  Year: Year + 2000,
  StartMinute: StartMin,
  EndMinute: EndMin,
});

const readMeta = (meta?: Wire<TimerListMeta>): TimerListMeta => fieldsOf(meta, 'Total', 'Count', 'Size', 'From');

/** For timers as well as special days. */
export const transformerGetTimersInfoResponse = (body: Envelope<WireTimersInfo>) => {
  // The empty objects as defaults let a refusal without `Data` be read without an exception.
  const { Max, Used, Name, Language } = body.Data ?? {};
  const { Description, ...ControlItem } = body.Data?.ControlItem ?? {};
  // The check keeps a control item without `Items` as it is, instead of giving it a new key.
  if ('Items' in ControlItem) ControlItem.Items = listOrNone(ControlItem.Items);
  return {
    ...withData(transformerGeneric(body), body.Data),
    data: { Max, Used, Name, Language, Description, ControlItem } satisfies TimersInfo,
  };
};

/**
 * `items` stays undefined if the cloud sent none, which differs from an empty list.
 */
export const transformerGetTimersResponse = (body: ListEnvelope<TimerRequest>) => ({
  ...withData(transformerGeneric(body), body.Data),
  data: { meta: readMeta(body.Data?.Meta), items: body.Data?.Items?.map(readTimer) },
});

/**
 * Position 0 is valid, so the type is tested and not the truth of the value, which would turn the
 * first entry into a failure.
 */
export const transformerAddTimerResponse = (body: Envelope<{ Position: number }>) => ({
  ...withIdentifier(transformerGeneric(body), typeof body.Data?.Position === 'number'),
  position: body.Data?.Position,
});

export const transformerGetSpecialDaysResponse = (body: ListEnvelope<SpecialDayRequest>) => ({
  ...withData(transformerGeneric(body), body.Data),
  data: { meta: readMeta(body.Data?.Meta), items: body.Data?.Items?.map(readSpecialDay) },
});
