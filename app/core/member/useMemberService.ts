import type { ApolloClient, ObservableQuery } from '@apollo/client';
import { useLazyQuery, useMutation, useQuery, useSubscription } from '@apollo/client/react';
import { useMemo } from 'react';

import { mutationResultFor } from '#/core/graphql/mutationResultFor';
import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { useQueryAgain } from '#/core/graphql/useQueryAgain';
import { MemberError } from '#/core/logging/errorCodes';
import type { Logger } from '#/core/logging/logger';
import { useQueryErrorLog } from '#/core/logging/useQueryErrorLog';
import {
  createAddressMutation,
  deleteAddressMutation,
  emailExistsQuery,
  getAddressesQuery,
  getMemberProfileQuery,
  memberProfileUpdatedSubscription,
  updateAddressMutation,
} from '#/core/member/memberDocuments';
import type { AddressMetadata, NewAddress } from '#/core/member/memberTypes';
import { readAddresses } from '#/core/member/savedAddresses';
import { withTimeLimit } from '#/core/time/withTimeLimit';

type Options = { isLoggedIn: boolean; isAddressBookEnabled: boolean };

const EMAIL_CHECK_FAILED = 'OTPCheckEmail';

/** How long the member waits for the new address book after a failed saving. */
const ADDRESS_BOOK_TIME = 10_000;

/** The member's address book and profile, and the check whether an e-mail address is taken. */
export function useMemberService(
  client: ApolloClient,
  { isLoggedIn, isAddressBookEnabled }: Options,
  userId: string | undefined,
  logger?: Pick<Logger, 'logError'>,
) {
  const addressBook = useAddressBook(client, isLoggedIn && isAddressBookEnabled, logger);
  const profile = useProfile(client, isLoggedIn ? userId : undefined, logger);
  const emailCheck = useEmailCheck(client, logger);
  return { ...addressBook, ...profile, ...emailCheck };
}

function useAddressBook(
  client: ApolloClient,
  isAvailable: boolean,
  logger: Pick<Logger, 'logError'> | undefined,
) {
  const query = useQuery(getAddressesQuery, { client, skip: !isAvailable });
  useQueryAgain(query, isAvailable);
  useQueryErrorLog(query.error, MemberError.GetError, logger);
  const answered = isAvailable ? query.data?.getAddresses : undefined;
  // `useMemo` on purpose, so that unreadable metadata is logged once for each answer.
  const addresses = useMemo(() => readAddresses(answered), [answered]);

  const options = {
    client,
    refetchQueries: isAvailable ? ['getAddresses'] : [],
    // A change waits for the new address book, but succeeds even if that fails to load.
    onQueryUpdated: (addressBook: ObservableQuery) => addressBook.refetch().catch(() => {}),
  };
  const [create, creation] = useMutation(createAddressMutation, options);
  const [update, updating] = useMutation(updateAddressMutation, options);
  const [remove, removal] = useMutation(deleteAddressMutation, options);

  /**
   * The address book after a change that failed, which may have succeeded though its answer was
   * lost. Undefined if it can't be had.
   */
  async function readAnew() {
    if (!isAvailable) return undefined;
    const book = await withTimeLimit(query.refetch(), ADDRESS_BOOK_TIME).catch(() => undefined);
    return book?.data?.getAddresses ?? undefined;
  }

  /** Finds the address, too, if it was saved though the service's answer was lost. */
  async function createAddress({ metadata, ...fields }: NewAddress) {
    const known = new Set(addresses.map(({ addressId }) => addressId));
    try {
      const variables = { ...fields, metadata: JSON.stringify(metadata) };
      const { data } = await create({ variables });
      return data?.saveAddress ?? undefined;
    } catch (error) {
      logger?.logError(error, MemberError.CreateError);
      const saved = (await readAnew())?.find(
        ({ addressId, addressName }) => !known.has(addressId) && addressName === fields.addressName,
      );
      if (!saved) throw error;
      return saved;
    }
  }

  /** Succeeds, too, if the address has gone already, as when another phone has deleted it. */
  async function deleteAddress(addressId: string) {
    try {
      const { data } = await remove({ variables: { addressId } });
      return data?.deleteAddress?.addressId;
    } catch (error) {
      logger?.logError(error, MemberError.DeleteError);
      const left = await readAnew();
      if (!left || left.some((each) => each.addressId === addressId)) throw error;
      return addressId;
    }
  }

  async function addMetadata(addressId: string, added: AddressMetadata) {
    try {
      const address = addresses.find((each) => each.addressId === addressId);
      if (!address) throw new Error("Address doesn't exist in user list");
      const metadata = JSON.stringify({ ...address.metadata, ...added });
      const { data } = await update({ variables: { addressId, metadata } });
      return data?.updateAddress ?? undefined;
    } catch (error) {
      logger?.logError(error, MemberError.UpdateError);
      void readAnew();
      throw error;
    }
  }

  return {
    addresses,
    /** Nothing is known of the address book: it is on its way, or couldn't be loaded. */
    isAddressBookMissing: isAvailable && !query.data,
    isGettingAddresses: query.loading,
    getAddressesError: query.error,
    refetchAddresses: query.refetch,
    createAddress,
    isCreatingAddress: creation.loading,
    createAddressError: mutationResultFor(client, creation).error,
    deleteAddress,
    isDeletingAddress: removal.loading,
    deleteAddressError: mutationResultFor(client, removal).error,
    setAsDelivery: (addressId: string) => addMetadata(addressId, { isDelivery: true }),
    setAsBilling: (addressId: string) => addMetadata(addressId, { isBilling: true }),
    isUpdatingAddress: updating.loading,
    updateAddressError: mutationResultFor(client, updating).error,
  };
}

/** The member's profile, which the service keeps up to date by pushing changes. */
function useProfile(
  client: ApolloClient,
  userId: string | undefined,
  logger: Pick<Logger, 'logError'> | undefined,
) {
  const skip = userId === undefined;
  const query = useQuery(getMemberProfileQuery, { client, skip });
  useQueryAgain(query, !skip);
  const { data: pushed, error: subscriptionError } = useSubscription(
    memberProfileUpdatedSubscription,
    { client, skip, variables: { userId: userId ?? '' }, fetchPolicy: 'no-cache' },
  );
  useQueryErrorLog(query.error, MemberError.GetError, logger);
  useQueryErrorLog(subscriptionError, MemberError.GetError, logger);
  const profile = pushed?.memberProfileUpdated?.payload ?? query.data?.getMemberProfile;

  return {
    profile: skip ? undefined : (profile ?? undefined),
    isGettingProfile: query.loading,
    getProfileError: query.error,
    refetchProfile: query.refetch,
  };
}

function useEmailCheck(client: ApolloClient, logger: Pick<Logger, 'logError'> | undefined) {
  // Never cached, as the e-mail address may have been registered since the last check.
  const [ask, { loading }] = useLazyQuery(emailExistsQuery, { ...uncachedQuery, client });

  /** Also false when the check fails. */
  async function checkEmailExists(emailAddress: string): Promise<boolean> {
    const { data, error } = await ask({ variables: { emailAddress } }).retain();
    if (error) logger?.logError(error, EMAIL_CHECK_FAILED);
    return data?.emailExists?.exists ?? false;
  }

  return { checkEmailExists, isCheckingEmailExists: loading };
}
