import { useAppSelector } from '../../app/storeHooks';
import { FwStage } from '../../domain/enumerations/firmware';
import { getFwStage } from './firmwares.selectors';

export const markedIfTest = (text: string, isTest?: boolean) => `${text} ${isTest ? '(test)' : ''}`;

/** The title is the only sign that the hidden test stage is on. */
export const useTitleWithStage = (title: string) => markedIfTest(title, useAppSelector(getFwStage) === FwStage.TEST);
