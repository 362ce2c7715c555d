// Loaded into every process that a command starts: its input closes when the command ends, also
// when that was killed, and no process stays behind.
import { isMainThread } from 'node:worker_threads';

if (isMainThread)
  process.stdin
    .on('end', () => process.exit())
    .resume()
    .unref?.();
