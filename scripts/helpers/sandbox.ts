import { letTimePass } from '../../sandbox/passingTime';
import { openSandbox } from '../../sandbox/sandbox';
import { Failure } from './processes';

/**
 * Opens the local services at the port in PORT, or 4000; to the network with OPEN_TO_NETWORK. What
 * is ordered there gets ready and arrives.
 */
export async function openChosenPort() {
  const port = Number(process.env.PORT || 4000);
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    throw new Failure(`PORT is "${process.env.PORT}", which is no port number.`);
  }
  const isOpenToNetwork = process.env.OPEN_TO_NETWORK === 'true';
  const opening = openSandbox(port, { isOpenToNetwork });
  const sandbox = await opening.catch((error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE' && error.code !== 'EACCES') throw error;
    throw new Failure(`Port ${port} can't be used: end what holds it, or name another in PORT.`);
  });
  letTimePass(sandbox.control);
  return sandbox;
}
