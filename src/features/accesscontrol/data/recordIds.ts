export type RecordId = string | number;

/** The records of an access-control gateway under the names of the cloud, or under the app's own. */
export type HeldRecord = { ObjId: string } | { Id: number } | { objId: string } | { id: number };

export const idOf = (record: HeldRecord): RecordId => {
  if ('ObjId' in record) return record.ObjId;
  if ('Id' in record) return record.Id;
  return 'objId' in record ? record.objId : record.id;
};
