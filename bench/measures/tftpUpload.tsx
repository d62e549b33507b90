/*
 * Compares a TFTP upload through the app's hook with a bare exchange of the same datagrams. The
 * difference shows what the hook and its re-renders add to the network time. Each run mounts a
 * component that uploads the file and counts its drawings, then sends the prepared datagrams over
 * a plain socket.
 */
import { AppRegistry, Text } from 'react-native';
import { TftpLogLevel, TftpState } from '../../src/local/tftp/tftp.types';
import { dataDatagram, reqDatagram } from '../../src/local/tftp/tftp.utils';
import { useTftpClientState } from '../../src/local/tftp/useTftpClientState';
import { files } from '../../src/platform/files';
import { settings } from '../../src/platform/settings';
import { openUdpSocket } from '../../src/platform/udpSocket';
import { wifi } from '../../src/platform/wifi';
import { median } from './times';

const FILE = 'image.2';
/**
 * Two megabytes that vary from byte to byte but are the same in every run. `>>> 24` keeps the top
 * 8 of 32 bits, so each value lies between 0 and 255.
 */
const CONTENT = Uint8Array.from({ length: 2 * 1024 * 1024 }, (_, index) => (index * 2654435761) >>> 24);
const KEY = { host: '192.168.1.10', port: 69 };
const RUNS = 5;

/**
 * Set to 0 at the start of each upload, so uploads must follow one another.
 */
let drawings = 0;

const Owner = ({ onEnd }: { onEnd: (state: TftpState) => void }) => {
  drawings += 1;
  const { tftpUploadingPercentage } = useTftpClientState(FILE, KEY.host, KEY.port, TftpLogLevel.INFO, false, onEnd);
  return <Text>{tftpUploadingPercentage}</Text>;
};

const throughHook = (run: number) =>
  new Promise<{ time: number; drawings: number }>((resolve, reject) => {
    const start = performance.now();
    drawings = 0;
    // Any end state but a completed transmission fails the whole measure, so a broken upload can't
    // pass as a fast one.
    const onEnd = (state: TftpState) =>
      state === TftpState.TFTP_STATE_TRANSMISSION_COMPLETED
        ? resolve({ time: performance.now() - start, drawings })
        : reject(new Error('The upload failed'));

    // A new name and a new root element for each run mount a new `Owner`, whose hook starts from
    // its initial state.
    AppRegistry.registerComponent(`upload ${run}`, () => () => <Owner onEnd={onEnd} />);
    AppRegistry.runApplication(`upload ${run}`, { rootTag: document.body.appendChild(document.createElement('div')) });
  });

/** The time to send the same datagrams, prepared in advance. Any received datagram triggers the next one. */
const bareExchange = () => {
  const datagrams = [reqDatagram(FILE, CONTENT.length)];
  // The request takes index 0, so the length of the list is also the number of the next block:
  // after block 1 the length is 2. The loop ends when `dataDatagram` returns nothing for a block.
  for (let next = dataDatagram(CONTENT, 1); next; next = dataDatagram(CONTENT, datagrams.length)) datagrams.push(next);

  return new Promise<number>((resolve, reject) => {
    const start = performance.now();
    let sent = 0;
    // Called once when the socket is open and then for each reply. The reply to the last datagram
    // finds none left and stops the clock.
    const sendNext = () => {
      if (sent < datagrams.length) return socket.send(datagrams[sent++], KEY, () => {});
      resolve(performance.now() - start);
      socket.close();
    };
    const socket = openUdpSocket({ localPort: 0 }, { onListening: sendNext, onDatagram: sendNext, onError: reject });
  });
};

export const measureTftpUpload = async () => {
  await wifi.join('QIRO_KEY_1234', settings.defaultAccessPointPassword);
  await files.write(FILE, CONTENT);
  const [hook, drawn, bare]: number[][] = [[], [], []];
  for (let run = 0; run < RUNS; run += 1) {
    const upload = await throughHook(run);
    hook.push(upload.time);
    drawn.push(upload.drawings);
    bare.push(await bareExchange());
  }
  return { hook: median(hook), drawings: median(drawn), bare: median(bare) };
};
