import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';
import type { NetInfoState } from '@react-native-community/netinfo';

import { platformName } from '#/core/platform/app/platformName';

/** The state of the device's network. */
export type NetworkState = Pick<NetInfoState, 'type' | 'isInternetReachable' | 'details'> & {
  isConnected: boolean;
};

const listeners = new Set<(state: NetworkState) => void>();
let latest: NetworkState | undefined;

/** Milliseconds before a failed check of the internet is repeated. */
const PAUSE = 1000;
/** Whether the last check has failed, although the phone is connected. */
let hasFailed = false;

function onNetworkChange(state: NetInfoState) {
  // Android first answers "unknown", and reports the real state a moment later.
  if (platformName === 'android' && state.type === NetInfoStateType.unknown) return;
  const isConnected = state.isConnected ?? false;
  const isCutOff = isConnected && state.isInternetReachable === false;
  // The first request after a phone's sleep often fails: only the second failure counts.
  if (isCutOff && !hasFailed) {
    hasFailed = true;
    setTimeout(() => void NetInfo.refresh(), PAUSE);
    return;
  }
  if (!isConnected || state.isInternetReachable) hasFailed = false;
  // iPhones and browsers report a connection at once, and then check whether the internet can be
  // reached. Until that check ends, a connection counts as reaching it.
  const isInternetReachable = state.isInternetReachable ?? isConnected;
  const next = { ...state, isConnected, isInternetReachable };
  // The package reports each state at least twice.
  if (JSON.stringify(next) === JSON.stringify(latest)) return;
  latest = next;
  for (const listener of listeners) listener(next);
}

function listen() {
  NetInfo.addEventListener(onNetworkChange);
  if (platformName !== 'web') return;
  // The package waits for changes of the connection's kind, which not all browsers tell.
  for (const event of ['online', 'offline']) {
    window.addEventListener(event, () => void NetInfo.refresh());
  }
}

let isListening = false;

export const network = {
  /** Calls back with the current state and at every change; returns a function that stops this. */
  onChange(listener: (state: NetworkState) => void): () => void {
    listeners.add(listener);
    if (latest) listener(latest);
    // Once for all, as the package checks the internet anew for each listener at the start.
    if (!isListening) listen();
    isListening = true;
    return () => void listeners.delete(listener);
  },
};
