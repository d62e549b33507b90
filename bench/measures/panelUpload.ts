import { EntryPanel, JNServices } from '../../src/devicelibs/jn';
import { files } from '../../src/platform/files';
import { settings } from '../../src/platform/settings';
import { openTcpSocket } from '../../src/platform/tcpSocket';
import { wifi } from '../../src/platform/wifi';
import { median } from './times';

const FILE = 'panel.bin';
const MEGABYTE = 1024 * 1024;
const RUNS = 3;
/**
 * The waiting times of the protocol in milliseconds: 100 for a reply that does not come and a pause of 300, both after
 * TOOL_PROG_ENTER and after the reboot frame.
 */
const PRESCRIBED_PAUSES = 2 * (100 + 300);

const services = new JNServices();

const upload = async (size: number) => {
  await files.write(
    FILE,
    Uint8Array.from({ length: size }, (_, index) => (index * 2654435761) >>> 24),
  );
  const start = performance.now();
  await services.entryPanelFwUpdate(new EntryPanel(), FILE, false, false, () => {});
  return performance.now() - start - PRESCRIBED_PAUSES;
};

/** The time to send the frames of the last upload, prepared in advance. Any received bytes trigger the next frame. */
const bareExchange = () => {
  const sent = services.progLogs.filter(({ Write }) => Write).map(({ Packet }) => Packet.slice(2));
  const [welcome, enter, ...load] = sent.map((hex) => Uint8Array.from(hex.match(/../g) ?? [], (pair) => +`0x${pair}`));
  const answered = [Uint8Array.from([...welcome, ...enter]), ...load.slice(0, -1)];
  let next = 0;
  return new Promise<number>((resolve, reject) => {
    const start = performance.now();
    const sendNext = () => {
      if (next < answered.length) return socket.write(answered[next++]);
      resolve(performance.now() - start);
      socket.close();
    };
    const target = { host: '192.168.1.10', port: 2000 };
    const socket = openTcpSocket(target, { onConnect: sendNext, onData: sendNext, onClose: reject });
  });
};

export const measurePanelUpload = async () => {
  await wifi.join('QIRO_KEY_1234', settings.defaultAccessPointPassword);
  const [tenth, whole, bare]: number[][] = [[], [], []];
  for (let run = 0; run < RUNS; run++) {
    tenth.push(await upload(Math.round(MEGABYTE / 10)));
    whole.push(await upload(MEGABYTE));
    bare.push(await bareExchange());
  }
  return { tenth: median(tenth), whole: median(whole), bare: median(bare) };
};
