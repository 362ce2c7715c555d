import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { create } from 'zustand';

import { useConfig } from '#/core/config/ConfigProvider';
import { FeedbackSurveyLinks } from '#/core/feedback/FeedbackSurveyLinks';
import { handleDidClose, UsabillaFeedbackType } from '#/core/feedback/handleDidClose';
import { useUsabillaInitialisationStore } from '#/core/feedback/initialisationStore';
import { logError, logInfo } from '#/core/logging/logger';
import { userSlice } from '#/core/member/userSlice';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { platformName } from '#/core/platform/app/platformName';
import { onBackPress } from '#/core/platform/screen/backButton';
import { feedbackSdk } from '#/core/platform/sdks/feedbackSdk';

const useFormStore = create(() => ({ isFormLoaded: false }));

function listenToForms() {
  feedbackSdk.listen({
    formLoaded() {
      logInfo('Usabilla form loaded successfully');
      useFormStore.setState({ isFormLoaded: true });
    },
    formFailed({ error }) {
      logError(new Error(`Failed to load Usabilla form: ${error || 'Unknown error'}`));
    },
    formClosed(feedback) {
      useFormStore.setState({ isFormLoaded: false });
      void handleDidClose(feedback, UsabillaFeedbackType.Form);
    },
    campaignClosed(feedback) {
      void handleDidClose(feedback, UsabillaFeedbackType.Campaign);
    },
  });
}

/** Starts the SDK; false if the build has no key for it. */
function start(): boolean {
  const key = buildEnv(platformName === 'ios' ? 'USABILLA_KEY_IOS' : 'USABILLA_KEY_ANDROID');
  if (!key) {
    logError(new Error('Usabilla key is not defined'));
    return false;
  }
  const { setIsInitialised } = useUsabillaInitialisationStore.getState();
  listenToForms();
  feedbackSdk.start(key);
  if (platformName === 'android') {
    feedbackSdk.onInitialised((isInitialised) => isInitialised && setIsInitialised());
  } else {
    setIsInitialised();
  }
  return true;
}

/** The result of `start()`, which runs once while the app runs; undefined before. */
let isStarted: boolean | undefined;

/** Makes Android's back button close an open form before it does anything else. */
export function handleBackButtonClick(): boolean {
  feedbackSdk.backPressed();
  return useFormStore.getState().isFormLoaded;
}

/** Runs the feedback SDK and tells it who the customer is. */
export function useUsabilla() {
  const { isGetFeedbackUserIdEnabled } = useConfig();
  const userId = useSelector(userSlice.getUser)?.externaluserid ?? '';
  const isFormLoaded = useFormStore((state) => state.isFormLoaded);

  useEffect(() => {
    isStarted ??= start();
    // The newest listener is called first. So when a form opens, this one is registered anew, to
    // come before the navigator's.
    return isStarted ? onBackPress(handleBackButtonClick) : undefined;
  }, [isFormLoaded]);

  // The order that a form is about belongs to the member, so it is forgotten along with the member.
  useEffect(() => FeedbackSurveyLinks.resetCommonVariables, [userId]);
  useEffect(
    () => FeedbackSurveyLinks.setUser(userId, isGetFeedbackUserIdEnabled),
    [userId, isGetFeedbackUserIdEnabled],
  );
}
