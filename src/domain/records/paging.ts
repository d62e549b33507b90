/**
 * Carries the counts and position of a paged list; fields may be absent.
 */
export type CloudPaging = {
  totalCount?: number;
  totalPages?: number;
  pageNumber?: number;
  pageSize?: number;
};
