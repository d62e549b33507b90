export type QuickSetupItem = {
  /** The setting's register */
  id: number;
  /** Takes the place of the setting's name, not of its label */
  name_id?: string;
  /** The wizard writes this whatever the board holds; 0 counts as absent. */
  def_value?: number;
  /** With it the value is the only choice; the entries are not read. */
  allowed_values?: { value: number; name_id?: string }[];
};

export type QuickSetupStep = {
  /** "sett" for a page of settings, "cmd" for one that runs a command */
  type: string;
  name_id: string;
  /** The command of a "cmd" step */
  id?: number;
  /** Such as "id(11)==1" or "id(210)!=0": the step shows only while the register has, or has not, that value. */
  condition_exp?: string;
  items?: QuickSetupItem[];
};

/** What the quick setup asks for one kind of board. */
export type QuickSetupFile = { version: number; date: string; steps: QuickSetupStep[] };
