export const studentType = 'student';
export const employeeType = 'employee';

/** The member's session. Calls are authorised by the permanent token. */
export type SessionTokens = { token: string; permanentToken: string };

/** The member's record from the API, including fields that the app doesn't read. */
export type UserRecord = {
  externaluserid: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  phone?: string | null;
  isPhoneVerified?: boolean;
  /** True once the e-mail address is confirmed. */
  checkEmail?: boolean;
  /** The member agrees to marketing e-mails. */
  optIn?: boolean;
  /** The member agrees to push notifications. */
  OptinNotification_pc?: boolean;
  qrCode?: string;
  countrycode__c?: string;
};

type UserState = {
  Loyalty: { rewards: unknown[]; offers: unknown[] };
  details: { isLoggedIn: boolean; isEmailVerified: boolean; user: UserRecord | null };
  tokens: SessionTokens | { token: null; permanentToken: null };
  Orders: { recent: unknown[] };
  /** True once the API has refused the member's token. */
  isTokenInvalid: boolean;
};

const initialState: UserState = {
  Loyalty: { rewards: [], offers: [] },
  details: { isLoggedIn: false, isEmailVerified: false, user: null },
  tokens: { token: null, permanentToken: null },
  Orders: { recent: [] },
  isTokenInvalid: false,
};

const setUserRewards = (rewards: unknown[]) =>
  ({ type: 'vexa/user/loyalty/SET_REWARDS', rewards }) as const;

const setUserOffers = (offers: unknown[]) =>
  ({ type: 'vexa/user/loyalty/SET_OFFERS', offers }) as const;

const setUserRecentOrders = (orders: unknown[]) =>
  ({ type: 'vexa/user/loyalty/SET_RECENT_ORDERS', orders }) as const;

const setIsUserLoggedIn = (isLoggedIn: boolean) =>
  ({ type: 'vexa/user/detail/SET_IS_LOGGED_IN', isLoggedIn }) as const;

const setIsEmailVerified = (isEmailVerified: boolean) =>
  ({ type: 'vexa/user/detail/SET_IS_EMAIL_VERIFIED', isEmailVerified }) as const;

/** Puts the session into the store; `setTokens` in `sessionStorage` stores it on the device. */
const setTokens = (token: string, permanentToken: string) =>
  ({ type: 'vexa/user/SET_TOKENS', token, permanentToken }) as const;

const setUser = (user: UserRecord) => ({ type: 'vexa/user/SET_USER', user }) as const;

const logout = () => ({ type: 'vexa/LOGOUT' }) as const;

const setInvalidToken = () => ({ type: 'vexa/user/SET_INVALID_TOKEN' }) as const;

type UserAction = ReturnType<
  | typeof setUserRewards
  | typeof setUserOffers
  | typeof setUserRecentOrders
  | typeof setIsUserLoggedIn
  | typeof setIsEmailVerified
  | typeof setTokens
  | typeof setUser
  | typeof logout
  | typeof setInvalidToken
>;

function User(state: UserState = initialState, action: UserAction): UserState {
  switch (action.type) {
    case 'vexa/user/loyalty/SET_REWARDS':
      return { ...state, Loyalty: { ...state.Loyalty, rewards: action.rewards } };
    case 'vexa/user/loyalty/SET_OFFERS':
      return { ...state, Loyalty: { ...state.Loyalty, offers: action.offers } };
    case 'vexa/user/loyalty/SET_RECENT_ORDERS':
      return { ...state, Orders: { recent: action.orders } };
    case 'vexa/user/detail/SET_IS_LOGGED_IN':
      return { ...state, details: { ...state.details, isLoggedIn: action.isLoggedIn } };
    case 'vexa/user/detail/SET_IS_EMAIL_VERIFIED':
      return { ...state, details: { ...state.details, isEmailVerified: action.isEmailVerified } };
    case 'vexa/user/SET_TOKENS':
      return {
        ...state,
        tokens: { token: action.token, permanentToken: action.permanentToken },
        isTokenInvalid: false,
      };
    case 'vexa/user/SET_USER':
      return { ...state, details: { ...state.details, user: action.user, isLoggedIn: true } };
    case 'vexa/LOGOUT':
      return initialState;
    case 'vexa/user/SET_INVALID_TOKEN':
      return { ...state, isTokenInvalid: true };
    default:
      return state;
  }
}

type WithUser = { User: UserState };

const getUserRewards = (state: WithUser) => state.User.Loyalty.rewards;
const getUserOffers = (state: WithUser) => state.User.Loyalty.offers;
const getIsUserLoggedIn = (state: WithUser) => state.User.details.isLoggedIn;
const getIsEmailVerified = (state: WithUser) => state.User.details.isEmailVerified;
const getUser = (state: WithUser) => state.User.details.user;
const getPermanentToken = (state: WithUser) => state.User.tokens.permanentToken;
const getUserRecentOrders = (state: WithUser) => state.User.Orders.recent;
const getTokenIsInvalid = (state: WithUser) => state.User.isTokenInvalid;

/** Whether the member's session has ended, which an alert of its own tells. */
const getIsSessionOver = (state: WithUser) => getTokenIsInvalid(state) || getUser(state) === null;

/** The member's part of the global store: its reducer, actions and selectors. */
export const userSlice = {
  reducer: User,
  initialState,
  setUserRewards,
  setUserOffers,
  setUserRecentOrders,
  setIsUserLoggedIn,
  setIsEmailVerified,
  setTokens,
  setUser,
  logout,
  setInvalidToken,
  getUserRewards,
  getUserOffers,
  getIsUserLoggedIn,
  getIsEmailVerified,
  getUser,
  getPermanentToken,
  getUserRecentOrders,
  getTokenIsInvalid,
  getIsSessionOver,
};
