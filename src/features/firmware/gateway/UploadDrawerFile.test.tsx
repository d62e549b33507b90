/*
 * Renders the upload drawer with a fake UDP socket and a file that cannot be read, and checks that
 * each failure reaches the caller as a transmission error.
 */
import { waitFor } from '@testing-library/react-native';
import { localApi } from '../../../api';
import { TftpState } from '../../../local/tftp/tftp.types';
import { files } from '../../../platform/files';
import * as udpSocket from '../../../platform/udpSocket';
import type { UdpListeners } from '../../../platform/udpSocket.types';
import { openScreen } from '../../../testing/openScreen';
import { UploadDrawerFile } from './UploadDrawerFile';

test.each<{ label: string; bind: (listeners: UdpListeners) => void }>([
  { label: 'a file that cannot be read', bind: ({ onListening }) => onListening() },
  { label: 'a port that cannot be bound', bind: ({ onError }) => onError('EADDRINUSE') },
])('$label fails the upload, and nothing is sent to the device', async ({ bind }) => {
  const send = jest.fn();
  jest.spyOn(udpSocket, 'openUdpSocket').mockImplementation((_options, listeners) => {
    // The listeners run in a later task, once the caller has received its socket.
    setTimeout(() => bind(listeners));
    return { send, close: () => {} };
  });
  jest.spyOn(files, 'readBytes').mockRejectedValue(new Error('EIO'));
  const reboot = jest.spyOn(localApi, 'reboot');
  const onEnd = jest.fn();
  openScreen(
    <UploadDrawerFile filename="image.2" path="fw/image.2" onFinishTrasmission={onEnd} onLinkPress={() => {}} />,
  );

  // Comparing the whole list of calls also proves that the end is reported exactly once.
  await waitFor(() => expect(onEnd.mock.calls).toEqual([[TftpState.TFTP_STATE_TRANSMISSION_ERROR]]));
  // A reboot belongs to a completed transfer alone, so a failed one must not restart the device.
  expect([send.mock.calls, reboot.mock.calls]).toEqual([[], []]);
});
