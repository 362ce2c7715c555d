import { payingTest } from '../harness/payingTest';

payingTest('no trouble', ({ pay }) => pay(), ['Got it! Order successful']);
