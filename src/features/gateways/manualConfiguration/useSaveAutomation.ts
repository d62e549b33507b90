/*
 * Saves the form in a way that can be repeated. The first successful call creates the automation
 * and remembers its id and texts; later calls reuse that id and send a change only if the texts
 * differ. The caller can therefore call it again when a later step fails.
 */
import { useRef } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { isEqual } from '../../../domain/installations/installations.equality';
import { technicianQiroKeyAsync } from '../../../local/qiroKey';
import { installationsAsync } from '../../../operations/installations';
import { useDeviceInfo } from './useDeviceInfo';

interface Place {
  parentId: number;
  siteId?: number;
  isVirtual?: boolean;
}

/** Creates the automation of the form. After that, another save only updates its texts. */
export const useSaveAutomation = ({ parentId, siteId, isVirtual }: Place) => {
  const dispatch = useThunkDispatch();
  const { deviceInfo } = useDeviceInfo();
  // A ref, because the id must survive renders and `isSaved` must see it at once, without waiting
  // for another render.
  const saved = useRef<{ automationId: number; texts: object }>(undefined);

  // The typed address is sent as a number, so '04' becomes 4.
  const create = async () => {
    const automation = { parentId, siteId, isVirtual, bvqAddress: Number(deviceInfo.bvqItemId) };
    const created = await dispatch(technicianQiroKeyAsync.createAutomation(automation)).unwrap();
    // Throwing here keeps `saved` empty, so the next attempt creates again.
    if (!created?.automationId) throw new Error('No automation was created');
    return created.automationId;
  };

  return {
    isSaved: () => !!saved.current,
    /** Resolves with the automation's identifier. */
    saveAutomation: async () => {
      const { automationName: name, automationDescription: description, iconName } = deviceInfo;
      const texts = { name, description, iconName };
      const deviceId = saved.current?.automationId;
      if (deviceId && siteId && !isEqual(saved.current?.texts, texts))
        await dispatch(installationsAsync.modifyAutomation({ deviceId, siteId, ...texts })).unwrap();
      const automationId = deviceId ?? (await create());
      // Reached only after the requests have succeeded. If an update fails, the old texts stay
      // remembered and the next save sends the change again.
      saved.current = { automationId, texts };
      return automationId;
    },
  };
};
