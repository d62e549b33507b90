// The field names are those of the board library, which takes and returns these records as they are.

export type Timer = {
  Position: number;
  /** The board library's `TimersState` */
  State?: number;
  /** The function that runs: the `Value` of an item of `TimersInfo` */
  Mode: number;
  StartHour: number;
  StartMinute: number;
  EndHour: number;
  EndMinute: number;
  /** Bits 0 to 6: Monday to Sunday; bit 7: also on special days */
  WeekMask: number;
};

export type SpecialDay = {
  Position: number;
  /** The board library's `SpecialDaysMode` */
  Mode: number;
  StartHour: number;
  StartMinute: number;
  EndHour: number;
  EndMinute: number;
  Year: number;
  /** From 1 */
  Month: number;
  Day: number;
};

export type TimersInfo = {
  /** How many timers the board can hold */
  Max?: number;
  Used?: number;
  Name?: string;
  Language?: string;
  Description?: string;
  ControlItem?: {
    Type?: string;
    Min?: number;
    Max?: number;
    StepSize?: number;
    DisplayScale?: number;
    Items?: { Value: number; Description: string }[];
  };
};

export type SpecialDaysInfo = Pick<TimersInfo, 'Max' | 'Used'>;

export type TimerListMeta = { total?: number; count?: number; size?: number; from?: number };

/** The cloud's form of a timer. */
export type TimerRequest = Omit<Timer, 'StartMinute' | 'EndMinute'> & { StartMin: number; EndMin: number };

/** The cloud's form of a special day, whose year has two digits. */
export type SpecialDayRequest = Omit<SpecialDay, 'StartMinute' | 'EndMinute'> & { StartMin: number; EndMin: number };
