import type { ApolloClient, ObservableQuery } from '@apollo/client';
import { useMutation, useQuery } from '@apollo/client/react';
import { useCallback, useState } from 'react';

import { mutationResultFor } from '#/core/graphql/mutationResultFor';
import { useQueryAgain } from '#/core/graphql/useQueryAgain';
import { isError } from '#/core/logging/errorMessage';
import type { Logger } from '#/core/logging/logger';
import { useQueryErrorLog } from '#/core/logging/useQueryErrorLog';
import { areValidRecords, validRecords } from '#/core/records/validRecords';
import {
  addDiscountInstanceMutation,
  deactivateDiscountInstanceMutation,
  viewDiscountDetailsQuery,
} from '#/discounts/discountDocuments';
import type {
  DiscountDetailsData,
  DiscountDetailsVariables,
  NewDiscountInstance,
  ServiceAnswer,
} from '#/discounts/discountDocuments';
import type {
  Country,
  DiscountInstance,
  DiscountRule,
  DiscountType,
  StatusType,
} from '#/discounts/discountTypes';
import { parsePrice } from '#/menu/product/parsePrice';

type Flags = {
  enableBuyXGetYPromotions: boolean;
  enableShippingPromotions: boolean;
  /** False while there is no service to ask yet. */
  isAvailable?: boolean;
};

export type DiscountService = ReturnType<typeof useDiscountService>;

/** Refusals that the member can do something about. */
export const expectedDiscountErrorKeys: readonly string[] = [
  'discount.masterDiscountInactive',
  'discount.alreadyExists',
  'discount.verificationFailed',
  'discount.canNotSwitch',
  'discount.locked',
  'discount.blocked',
  'discount.invalidInput',
  'discount.multipleNotAllowed',
  'discount.noMasterDiscount',
  'discount.notValid',
  'discount.masterDiscountNotFound',
  'discount.notActive',
  'discount.duplicate',
  'discount.usageLimitReaches',
  'discount.offerItemInBasket',
  'discount.totalLessThanCondition',
  'discount.totalGreaterThanCondition',
  'discount.disqualifyingBasketItem',
  'discount.restaurantNotFound',
  'discount.countryNotAllowed',
];

/** The value may come as text. A negative one counts as 0, as it would make the order dearer. */
const withWorth = <Rule extends Pick<DiscountRule, 'value'>>(rule: Rule): Rule => ({
  ...rule,
  value: Math.max(0, parsePrice(rule.value) ?? 0),
});

const readRules = (answered: DiscountRule[] | null | undefined) =>
  validRecords(
    'discount rules',
    answered,
    ({ id, conditions }) =>
      typeof id === 'string' &&
      areValidRecords(conditions, ({ itemReplacements }) => areValidRecords(itemReplacements)),
  ).map(withWorth);

/** The rules, and the member's own discounts with theirs. */
function readDetails(details: DiscountDetailsData['viewDiscountDetails']) {
  const rules = readRules(details?.discountRules);
  const instances = validRecords(
    'discounts of a member',
    details?.discountInstances,
    ({ discountType }) => Boolean(discountType),
  ).map((instance): DiscountInstance => ({
    ...instance,
    discountDetails: rules.find(({ id }) => id === instance.discountType),
  }));
  return { rules, instances };
}

const allActive: DiscountDetailsVariables = { countryCode: 'GB', status: 'ACTIVE' };

/** The discount rules of the market and the member's own discounts. */
export function useDiscountService(client: ApolloClient, flags: Flags, logger: Logger) {
  const details = useDiscountDetails(client, flags);
  const changes = useInstanceChanges(client, logger);
  useQueryErrorLog(details.fetchingError, 'DiscountServiceViewDiscountDetailsError', logger);
  return { ...details, ...changes };
}

function useDiscountDetails(
  client: ApolloClient,
  { enableBuyXGetYPromotions, enableShippingPromotions, isAvailable = true }: Flags,
) {
  const query = useQuery(viewDiscountDetailsQuery, {
    client,
    variables: allActive,
    skip: !isAvailable,
  });
  useQueryAgain(query, isAvailable);
  const [reloadFailure, setReloadFailure] = useState<{ client: ApolloClient; error: Error }>();

  const details = query.data?.viewDiscountDetails;
  const { rules, instances } = readDetails(details);

  const { observable } = query;
  /** Starts a reload, of one type or of all, and doesn't wait for its answer. */
  const refetch = useCallback(
    async (
      countryCode: Country,
      discountType?: DiscountType,
      status: StatusType = 'ACTIVE',
    ): Promise<void> => {
      if (!isAvailable) return;
      setReloadFailure(undefined);
      reload(observable, { countryCode, discountType, status }).catch((error) =>
        setReloadFailure({ client, error }),
      );
    },
    // `useCallback` on purpose: an effect that reloads must not start again with every answer.
    [client, isAvailable, observable],
  );

  /** The member's discount of one type as the service has it now; fails without an answer. */
  async function reloadInstance(discountType: DiscountType): Promise<DiscountInstance | undefined> {
    const data = await reload(observable, { ...allActive, discountType });
    if (!data) throw new Error('The discounts could not be loaded');
    return readDetails(data.viewDiscountDetails).instances.find(
      (instance) => instance.discountType === discountType,
    );
  }

  // What failed for one member says nothing to the next, who has another client.
  const reloadError = reloadFailure?.client === client ? reloadFailure.error : undefined;

  return {
    discountRules: rules.filter(
      ({ discountType }) =>
        (enableBuyXGetYPromotions || discountType !== 'BUYXGETY') &&
        (enableShippingPromotions || discountType !== 'SHIPPING'),
    ),
    discountInstances: instances,
    /** Nothing is known of the discounts: they are on their way, or couldn't be loaded. */
    isMissing: isAvailable && !details?.discountRules,
    isFetching: query.loading,
    fetchingError: query.error ?? reloadError,
    refetch,
    reloadInstance,
  };
}

async function reload(
  running: ObservableQuery<DiscountDetailsData, DiscountDetailsVariables>,
  { discountType, ...variables }: DiscountDetailsVariables,
): Promise<DiscountDetailsData | undefined> {
  if (!discountType || !running.getCurrentResult().data) {
    // A failure shows in the query.
    const answer = await running.refetch(variables).catch(() => undefined);
    return answer?.data;
  }
  const { data } = await running.fetchMore({
    variables: { ...variables, discountType },
    updateQuery: (all, { fetchMoreResult }) => replaceType(all, fetchMoreResult, discountType),
  });
  return data;
}

/** All rules and instances, with those of one type as they were reloaded. */
function replaceType(
  { viewDiscountDetails: all }: DiscountDetailsData,
  { viewDiscountDetails: reloaded }: DiscountDetailsData,
  discountType: DiscountType,
): DiscountDetailsData {
  if (!all || !reloaded) return { viewDiscountDetails: all ?? reloaded };

  function replace<Entry extends { discountType: DiscountType }>(
    old: Entry[] | null | undefined,
    current: Entry[] | null | undefined,
  ): Entry[] {
    const others = validRecords('discounts', old).filter(
      (entry) => entry.discountType !== discountType,
    );
    return [...others, ...(current ?? [])];
  }
  return {
    viewDiscountDetails: {
      ...all,
      discountRules: replace(all.discountRules, reloaded.discountRules),
      discountInstances: replace(all.discountInstances, reloaded.discountInstances),
    },
  };
}

function useInstanceChanges(client: ApolloClient, logger: Logger) {
  const options = { client, refetchQueries: ['viewDiscountDetails'] };
  const [add, adding] = useMutation(addDiscountInstanceMutation, options);
  const [deactivate, deactivating] = useMutation(deactivateDiscountInstanceMutation, options);

  /** Fails with the service's translation key when it refuses. */
  const addDiscountInstance = ({ surname = '', ...instance }: NewDiscountInstance) =>
    reported(
      async () => {
        const { data } = await add({ variables: { ...instance, surname } });
        const added = accepted(data?.addDiscountInstance)?.discountInstance;
        const rule = added?.discountDetails;
        return added ? { ...added, discountDetails: rule && withWorth(rule) } : undefined;
      },
      (error) => {
        if (isError(error) && expectedDiscountErrorKeys.includes(error.message)) {
          logger.logMessage(error.message);
        } else logger.logError(error, 'DiscountServiceAddDiscountInstanceError');
      },
    );

  /** Takes the member's discount away, of whatever type it is. */
  const deactivateDiscountInstance = () =>
    reported(
      async () => {
        const { data } = await deactivate();
        return accepted(data?.deactivateDiscountInstance)?.discountInstances?.[0];
      },
      (error) => logger.logError(error, 'DiscountServiceDeactivateDiscountInstanceError'),
    );

  return {
    addDiscountInstance,
    isAdding: adding.loading,
    addError: mutationResultFor(client, adding).error,
    deactivateDiscountInstance,
    isDeactivating: deactivating.loading,
    deactivateError: mutationResultFor(client, deactivating).error,
  };
}

async function reported<Result>(
  call: () => Promise<Result>,
  report: (error: unknown) => void,
): Promise<Result> {
  try {
    return await call();
  } catch (error) {
    report(error);
    throw error;
  }
}

function accepted<Answer extends ServiceAnswer>(answer: Answer | null | undefined) {
  if (answer?.success === false) throw new Error(answer.translationKey ?? '');
  return answer;
}
