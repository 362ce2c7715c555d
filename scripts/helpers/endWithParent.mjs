// Loaded into every process that a command starts: its input closes when the command ends, also
// when that was killed, and no process stays behind.
import { Socket } from 'node:net';
import { isMainThread } from 'node:worker_threads';

const { stdin } = process;
if (isMainThread && stdin instanceof Socket) {
  stdin.on('end', () => process.exit());
  stdin.resume().unref();
}
