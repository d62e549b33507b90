/*
 * Runs the file service against real storage and a small local HTTP server. The tests share the
 * folder "a", which is deleted before each of them.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { files } from './files';

beforeEach(() => files.delete('a'));

test('files are written, renamed and read, and a folder is deleted with its files', async () => {
  await files.makeFolder('a/b');
  // Its path begins with "a/b" too, so it shows that deleting "a/b" spares a sibling with a longer
  // name.
  await files.makeFolder('a/bc');
  await files.write('a/b/draft', 'héllo');
  await files.write('a/b/final', 'old');
  await files.rename('a/b/draft', 'a/b/final');

  expect(await files.list('a/b')).toEqual([{ name: 'final', isFolder: false }]);
  expect(await files.readText('a/b/final')).toBe('héllo');
  // Six bytes, as "é" takes two in UTF-8: eight Base64 digits without padding.
  expect(await files.readBase64('a/b/final')).toBe('aMOpbGxv');

  await files.delete('a/b');
  expect(await files.list('a')).toEqual([{ name: 'bc', isFolder: true }]);
  await expect(files.readText('a/b/final')).rejects.toThrow();
  // The folder went with its files, and `write` doesn't create it again.
  await expect(files.write('a/b/final', '')).rejects.toThrow();
});

test.each(['../a', 'a/../../b', '/a', 'a//b', 'a\\b', ''])('refuses the path "%s"', async (path) => {
  await expect(files.delete(path)).rejects.toThrow('Not a safe path');
});

test('a download reports its progress and status, and can be stopped', async () => {
  const server = createServer((request, answer) => {
    // A request without the key gets 404, which also shows whether `headers` are sent.
    answer.writeHead(request.headers['x-key'] ? 200 : 404, { 'Content-Length': 3, Connection: 'close' });
    // Sends one of the three announced bytes and never ends, so the abort comes in the middle of
    // the download.
    if (request.url === '/slow') answer.write('a');
    else answer.end('abc');
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const fromUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const headers = { 'X-Key': '1' };
  await files.makeFolder('a');

  try {
    expect(await files.download({ fromUrl, toFile: 'a/f' })).toEqual({ statusCode: 404 });
    const stop = new AbortController();
    const slow = { fromUrl: `${fromUrl}/slow`, signal: stop.signal, onProgress: () => stop.abort() };
    await expect(files.download({ ...slow, toFile: 'a/f', headers })).rejects.toBeDefined();
    // Neither the refused nor the aborted download has left a file.
    expect(await files.exists('a/f')).toBe(false);

    const onProgress = jest.fn();
    expect(await files.download({ fromUrl, toFile: 'a/f', headers, onProgress })).toEqual({ statusCode: 200 });
    expect(onProgress).toHaveBeenLastCalledWith({ bytesWritten: 3, contentLength: 3 });
    expect(await files.md5('a/f')).toBe('900150983cd24fb0d6963f7d28e17f72');
  } finally {
    // The slow answer is never ended, and `close` alone would wait for a connection that is still
    // open.
    server.closeAllConnections();
    server.close();
  }
});
