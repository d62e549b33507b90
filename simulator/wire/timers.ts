// Timers and special days as a board stores them

export type Timer = {
  Position: number;
  /** The board library's `TimersState` */
  State?: number;
  /** The function that runs: one of the board's commands */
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
