/*
 * Checks `filterRequests` with all four combinations of the two ticks.
 */
import { filterRequests } from './requestFilters';

const OPEN = { id: 1 };
/**
 * Neither open nor closed to the filter: with a single tick it is left out, and it appears only
 * when both or none are ticked.
 */
const SEEN = { id: 2, seen: true };
const CLOSED = { id: 3, flagClosed: true };
const CLOSED_AND_SEEN = { id: 4, flagClosed: true, seen: true };
const ALL = [OPEN, SEEN, CLOSED, CLOSED_AND_SEEN];

test.each([
  { requestOpen: true, requestClosed: false, shown: [OPEN] },
  { requestOpen: false, requestClosed: true, shown: [CLOSED, CLOSED_AND_SEEN] },
  { requestOpen: true, requestClosed: true, shown: ALL },
  { requestOpen: false, requestClosed: false, shown: ALL },
])('requests are filtered with open ticked: $requestOpen, closed ticked: $requestClosed', ({ shown, ...filters }) => {
  expect(filterRequests(ALL, filters)).toEqual(shown);
});
