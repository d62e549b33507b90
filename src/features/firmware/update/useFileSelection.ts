import { useState } from 'react';
import type { DownloadFileData } from '../../../domain/records/firmware';

/** The selected file of a list. A single file is selected automatically. A new list discards the user's selection. */
export const useFileSelection = (list: DownloadFileData[]) => {
  const [pick, setPick] = useState<{ list: DownloadFileData[]; index: number }>();
  const pickedIndex = pick?.list === list ? pick.index : undefined;
  const selectedIndex = list.length === 1 ? 0 : pickedIndex;

  return {
    selectedIndex,
    selectedFile: selectedIndex === undefined ? undefined : list[selectedIndex],
    onSelectedFile: (index: number) => setPick({ list, index }),
  };
};
