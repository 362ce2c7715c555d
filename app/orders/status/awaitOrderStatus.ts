import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import { withTimeLimit } from '#/core/time/withTimeLimit';

/** How an order's status is read, and which answers end the wait for it. */
type StatusQuestion<Answer> = {
  /** Asks the service once; after a failure the wait goes on. */
  read: () => Promise<Answer>;
  /** Nothing while the order is still on its way. */
  judge: (answer: Answer) => 'success' | 'failure' | undefined;
};

type StatusOutcome<Answer> =
  /** "undecided": the order was still on its way when the time was up. */
  | { verdict: 'success' | 'failure' | 'undecided'; answer: Answer }
  /** The last question failed as well: the restaurant may have the order all the same. */
  | { verdict: 'unknown' };

/**
 * Milliseconds between two questions, or of the whole wait. A remote setting that is no number
 * gives way to the built-in one, or the service would be asked without a pause.
 */
export function getStatusTime(name: 'interval' | 'timeout'): number {
  const path = `orderStatus.${name}` as const;
  return convertSettingToNumber(EnvUtils.getEnvParam(path), Number(EnvUtils.getBuiltInText(path)));
}

/** Asks for an order's status again and again until an answer decides or the time is up. */
export function awaitOrderStatus<Answer>({
  read,
  judge,
}: StatusQuestion<Answer>): Promise<StatusOutcome<Answer>> {
  return new Promise((resolve) => {
    let nextQuestion: ReturnType<typeof setTimeout>;
    const lastQuestion = setTimeout(askOnceMore, getStatusTime('timeout'));

    // Answers overlap and may come late; the first that decides stands.
    function settle(outcome: StatusOutcome<Answer>) {
      clearTimeout(nextQuestion);
      clearTimeout(lastQuestion);
      resolve(outcome);
    }

    async function ask(): Promise<Answer> {
      const answer = await read();
      const verdict = judge(answer);
      if (verdict) settle({ verdict, answer });
      return answer;
    }

    function askAgainAndAgain() {
      nextQuestion = setTimeout(askAgainAndAgain, getStatusTime('interval'));
      ask().catch(() => {});
    }

    // The phone may have slept, or been without a connection, since the last answer.
    async function askOnceMore() {
      clearTimeout(nextQuestion);
      try {
        const answer = await withTimeLimit(ask(), getStatusTime('interval'));
        settle({ verdict: 'undecided', answer });
      } catch {
        settle({ verdict: 'unknown' });
      }
    }

    askAgainAndAgain();
  });
}
