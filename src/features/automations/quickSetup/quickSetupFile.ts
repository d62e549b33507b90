export type QuickSetupItem = {
  /** The setting's register */
  id: number;
  /** Replaces the setting's `name`, not the label that is shown */
  name_id?: string;
  /** The wizard writes this value instead of the board's; 0 counts as absent. */
  def_value?: number;
  /** If present, the setting's value is the only choice; the entries themselves are ignored. */
  allowed_values?: { value: number; name_id?: string }[];
};

export type QuickSetupStep = {
  /** "sett" for a page of settings, "cmd" for one that runs a command */
  type: string;
  name_id: string;
  /** The command of a "cmd" step */
  id?: number;
  /** Such as "id(11)==1" or "id(210)!=0": the step is shown only while the register meets the condition. */
  condition_exp?: string;
  items?: QuickSetupItem[];
};

/** The steps of the quick setup for one kind of board. */
export type QuickSetupFile = { version: number; date: string; steps: QuickSetupStep[] };
