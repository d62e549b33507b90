import { createSocket, type RemoteInfo, type Socket } from 'node:dgram';

const WRITE_REQUEST = 2;
const DATA = 3;
const ACKNOWLEDGEMENT = 4;
const ERROR = 5;
const BLOCK_SIZE = 512;

type Transfer = { name: string; size?: number; blocks: Buffer[]; isOver: boolean; client: RemoteInfo };

/** What happens to a datagram on its way to the server, or to its acknowledgement */
export type Fate = 'lost' | 'acknowledgement lost' | 'acknowledgement doubled' | undefined;

/**
 * Receives files by TFTP (RFC 1350) on a real UDP port. Like the equipment, the server answers from the port that it
 * listens on, and acknowledges no options.
 */
export const createTftpServer = () => {
  let socket: Socket | undefined;
  let listening: Promise<number> | undefined;
  let transfer: Transfer | undefined;

  const begin = (request: Buffer, client: RemoteInfo) => {
    const [name, mode, ...options] = request.toString('latin1', 2).split('\0');
    if (mode?.toLowerCase() !== 'octet') return undefined;
    const size = options.includes('tsize') ? Number(options[options.indexOf('tsize') + 1]) : undefined;
    transfer = { name, size, blocks: [], isOver: false, client };
    return 0;
  };

  const take = (datagram: Buffer, client: RemoteInfo) => {
    if (client.port !== transfer?.client.port) return undefined;
    const { name, size, blocks } = transfer;
    const block = datagram.readUInt16BE(2);
    if (block <= blocks.length) return block;
    if (block > blocks.length + 1 || transfer.isOver) return undefined;

    blocks.push(datagram.subarray(4));
    if (datagram.length - 4 === BLOCK_SIZE) return block;
    transfer.isOver = true;
    const content = Buffer.concat(blocks);
    if (size !== undefined && size !== content.length) return undefined;
    server.files.push({ name, content });
    return block;
  };

  const receive = (datagram: Buffer, client: RemoteInfo) => {
    server.datagrams += 1;
    const fate = server.fateOf(server.datagrams, datagram);
    if (fate === 'lost' || datagram.length < 4) return;

    const reply = (bytes: Buffer) => socket?.send(bytes, client.port, client.address);
    const operation = datagram.readUInt16BE(0);
    const block =
      operation === WRITE_REQUEST ? begin(datagram, client) : operation === DATA ? take(datagram, client) : undefined;
    if (block === undefined) return reply(Buffer.from([0, ERROR, 0, 4, ...Buffer.from('Illegal TFTP operation\0')]));

    const acknowledgement = Buffer.from([0, ACKNOWLEDGEMENT, block >> 8, block & 0xff]);
    if (fate !== 'acknowledgement lost') reply(acknowledgement);
    if (fate === 'acknowledgement doubled') reply(acknowledgement);
  };

  const server = {
    /** The files that were received completely */
    files: [] as { name: string; content: Buffer }[],
    /** The number of datagrams sent to the server, including lost ones */
    datagrams: 0,
    /** Called for each datagram, with its number from 1. */
    fateOf: (_count: number, _datagram: Buffer): Fate => undefined,
    /** The real port on this machine, once the server listens */
    port: undefined as number | undefined,
    listen: () => {
      listening ??= new Promise((resolve) => {
        const opened = createSocket('udp4', receive).unref();
        socket = opened;
        opened.bind(0, '127.0.0.1', () => {
          server.port = opened.address().port;
          resolve(server.port);
        });
      });
      return listening;
    },
    close: () => {
      socket?.close();
      socket = listening = server.port = undefined;
    },
  };
  return server;
};

export type TftpServer = ReturnType<typeof createTftpServer>;
