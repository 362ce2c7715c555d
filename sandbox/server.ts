import { openSandbox } from './sandbox';

const port = Number(process.env.PORT ?? 4000);

openSandbox(port).then(
  ({ origin }) => console.log(`Local services listening at ${origin}`),
  (error: NodeJS.ErrnoException) => {
    const isTaken = error.code === 'EADDRINUSE';
    console.error(isTaken ? `Port ${port} is taken: set PORT to a free one.` : error.message);
    process.exit(1);
  },
);
