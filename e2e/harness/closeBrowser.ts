/**
 * Closes the browser server kept in a global and waits for it.
 */
export default async function closeBrowser() {
  await globalThis.browserServer.close();
}
