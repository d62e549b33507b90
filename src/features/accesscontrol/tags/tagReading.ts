import type { AppDispatch } from '../../../app/store';
import { CodeBoardusersFromName, WAITING_TRANSMITTER_SECONDS } from '../../../domain/enumerations/boardUsers';
import type { VykaTagRequest } from '../../../domain/records/accessControl';
import type { ThunkError } from '../../../operations/returnError';
import { vykaAsync } from '../data';

/** The tag to add after `tags`, made from the template and the code. Undefined when the code is among `tags`. */
export const nextTag = (tags: VykaTagRequest[], template: VykaTagRequest, Code: string): VykaTagRequest | undefined => {
  if (tags.some((tag) => tag.Code === Code)) return undefined;
  const { Description } = template;
  return { ...template, Code, Description: tags.length ? `${Description} - ${tags.length + 1}` : Description };
};

/** A tag's QR code holds the tag's type, "_" and its code. Undefined for any other QR code. */
export const codeOfTagLabel = (text: string) => {
  const [type, code = ''] = text.split('_');
  return Number(type) === CodeBoardusersFromName.Transponder ? code : undefined;
};

interface ReaderListener {
  onCode: (code: string) => void;
  onFailure: (failure: ThunkError) => void;
}

/**
 * Reads one tag after another with the panel's reader, until a request fails or the cloud says that the reading was
 * stopped. Returns a function that ends the loop on the phone: a stop request can be lost, or arrive between two
 * starts.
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
