/** A remote settings or features document: nested records whose leaves are texts. */
export type RemoteRecord = { [name: string]: string | RemoteRecord };

/** The settings answer. Leaves that begin with "/dev/" lie on this machine: the caller's origin goes in front. */
export function createSettings(): RemoteRecord {
  return {
    appVersion: '1.0',
    languageVersion: '270',
    baseAPIUrlv3: '/dev/api/v3',
    baseMenuURL: '/dev/menus',
    experimentVariablesUrl: '/dev/experiments.json',
    graphql: {
      basketEndpoint: '/dev/graphql/basket',
      discountsEndpoint: '/dev/graphql/discounts',
      rewardsEndpoint: '/dev/graphql/promotions',
      memberEndpoint: '/dev/graphql/member',
      paymentsEndpoint: '/dev/graphql/payments',
      userAuthorizerEndpoint: '/dev/graphql/authorizer',
      fraudDetectionEndpoint: '/dev/graphql/fraud',
      locationEndpoint: '/dev/graphql/location',
      locationApiKey: 'sandbox-location-key',
    },
  };
}

export function createFeatures(): RemoteRecord {
  return { collect: 'true', loyalty: 'true', offers: 'true' };
}
