import type { AppDispatch } from '../../../app/store';
import { CodeBoardusersFromName, WAITING_TRANSMITTER_SECONDS } from '../../../domain/enumerations/boardUsers';
import type { VykaTagRequest } from '../../../domain/records/accessControl';
import type { ThunkError } from '../../../operations/returnError';
import { vykaAsync } from '../data';

/** The tag that a code makes as the next one after `tags`; none when the code is among them. */
export const nextTag = (tags: VykaTagRequest[], template: VykaTagRequest, Code: string): VykaTagRequest | undefined => {
  if (tags.some((tag) => tag.Code === Code)) return undefined;
  const { Description } = template;
  return { ...template, Code, Description: tags.length ? `${Description} - ${tags.length + 1}` : Description };
};

/** A tag's QR code is its type, "_" and its code. Gives nothing for that of anything else. */
export const codeOfTagLabel = (text: string) => {
  const [type, code = ''] = text.split('_');
  return Number(type) === CodeBoardusersFromName.Transponder ? code : undefined;
};

interface ReaderListener {
  onCode: (code: string) => void;
  onFailure: (failure: ThunkError) => void;
}

/**
 * Has the panel's reader wait for one tag after another, until it fails or the cloud says that it was stopped. What it
 * returns ends the loop on the phone's side too: a stop request can be lost, or arrive between two starts.
 */
export const readTags = (dispatch: AppDispatch, gatewayId: number, { onCode, onFailure }: ReaderListener) => {
  let isWanted = true;

  const loop = async () => {
    while (isWanted) {
      const { aborted, code } = await dispatch(
        vykaAsync.startTagAcquire({ gatewayId, body: { Timeout: WAITING_TRANSMITTER_SECONDS } }),
      ).unwrap();
      if (aborted) return;
      if (code && isWanted) onCode(code);
    }
  };
  loop().catch((failure) => isWanted && onFailure(failure));

  return () => {
    isWanted = false;
  };
};
