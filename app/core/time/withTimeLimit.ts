/** The promise's result; rejects if it takes longer than the limit. */
export function withTimeLimit<Value>(promise: Promise<Value>, milliseconds: number) {
  return new Promise<Value>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer in time')), milliseconds);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
