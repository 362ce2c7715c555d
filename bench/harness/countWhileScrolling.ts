/** Runs in the page: scrolls the list to its end and counts what held up the scrolling. */
export async function countWhileScrolling(list: Element) {
  let longTasks = 0;
  // The browser reports only tasks of more than 50 ms.
  const observer = new PerformanceObserver((tasks) => (longTasks += tasks.getEntries().length));
  observer.observe({ type: 'longtask' });
  while (list.scrollTop + list.clientHeight < list.scrollHeight) {
    list.scrollTop += 50;
    await new Promise(requestAnimationFrame);
  }
  return longTasks;
}
