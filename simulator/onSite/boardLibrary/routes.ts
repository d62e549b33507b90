import { Hono } from 'hono';
import { z } from 'zod';
import { commandsOf } from '../../boards';
import { sayIn } from '../../texts';
import { BVQDefines } from '../../wire/boardLibrary';
import type { World } from '../../world';
import { BOARD_USER_CALLS } from './boardUserCalls';
import { type BoardCall, refusal } from './call';
import { definitions, factoryBoard } from './definitions';
import { FIRMWARE_CALLS } from './firmwareCalls';
import { STATE_CALLS, settingIds, settingsAnswer } from './stateCalls';
import { TIMER_CALLS } from './timerCalls';

const CALLS: Record<string, BoardCall | undefined> = {
  ...STATE_CALLS,
  ...BOARD_USER_CALLS,
  ...TIMER_CALLS,
  ...FIRMWARE_CALLS,
};

const language = z.string().regex(/^[a-z]{2,3}-[a-z]{2,3}$/);

const request = z.strictObject({
  board: z.strictObject({ automationClass: z.int(), automationBoardId: z.int(), bvqAddress: z.int() }),
  language,
  order: z.record(z.string(), z.unknown()),
});

/** The app's stand-in for the board library throws the content of an answer with this status. */
const thrown = (failure: unknown) => Response.json(failure, { status: 409 });

/** Any board answers requests for its identity. Other calls need the board that the library is set to. */
const asksWhoItIs = (call: string, order: Record<string, unknown>) =>
  call === 'autodetectAutomation' || (call === 'getState' && order.category === BVQDefines.StateCategoryId.INFORMATION);

/** The simulated side of the board library's stand-in: the board behind the QIRO KEY that the phone has joined */
export const boardLibraryRoutes = ({ boardLink, clock, clouds, complaints, phone }: World) =>
  new Hono()
    .post('/definitions', async ({ req }) =>
      Response.json(definitions(z.strictObject({ language }).parse(await req.json()).language)),
    )
    .post('/settings', async ({ req }) => {
      const sent = request.parse(await req.json());
      const board = factoryBoard(sent.board.automationClass, sent.board.automationBoardId);
      if (!board) return Response.json([refusal(62, 'no definition of the board')]);
      const { ids } = settingIds.parse(sent.order);
      return Response.json(settingsAnswer({ ...board, settings: {} }, sayIn(sent.language), ids));
    })
    .post('/board/:call', async ({ req }) => {
      const name = req.param('call');
      const call = CALLS[name];
      if (!call) throw new Error('is no call of the board library');
      const { board: selected, order, ...sent } = request.parse(await req.json());
      const checked = call.order.parse(order);

      const board = phone.host?.board;
      if (board?.bvqAddress !== (order.bvqAddress ?? selected.bvqAddress) || !board) {
        return thrown(refusal(120, 'no reply from the board'));
      }
      const isSelected = selected.automationClass === board.class && selected.automationBoardId === board.boardId;
      if (!isSelected && !asksWhoItIs(name, order)) return thrown(refusal(122, 'another board has answered'));

      boardLink.received.push({ call: name, order });
      const interference = boardLink.takeInterference(name);
      await interference?.until?.();
      if (interference?.isThrown) return thrown(interference.answer);
      if (interference?.answer !== undefined) return Response.json({ answer: interference.answer });

      const say = sayIn(sent.language);
      const device = Object.values(clouds)
        .flatMap(({ devices }) => devices)
        .find((held) => held.board === board);
      const answer = await call.run(checked as never, { board, device, clock, say, signal: req.raw.signal });
      // The library learns the commands of the connected automations together with the board's state.
      const isTelling = isSelected && (name === 'getState' || name === 'getStatus');
      const commands = isTelling ? { Language: sent.language, ...commandsOf(board, say) } : undefined;
      return Response.json({ answer: boardLink.damaged(answer), commands });
    })
    .onError((failure, { req }) => {
      // It is no fault of the app if the phone leaves the network during a call.
      if (!req.raw.signal.aborted) complaints.push(`${req.path}: ${failure.message}`);
      return thrown(refusal(121, 'bad request'));
    });
