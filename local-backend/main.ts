import { firstSteps } from './people/toTry';
import { startToTry } from './startToTry';

/** Runs the services alone; `npm start` adds the app. */
startToTry({ port: Number(process.env.PORT ?? 8080) }).then(
  ({ address }) => console.log(`Local back end: ${address}\n\n${firstSteps(address)}\n`),
  (error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  },
);
