import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { fetchBookingVoyageAction } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectBookingVoyage } from "#state/selectors/account";
import { selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { Button } from "#ui/buttons/Button";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { FixedSpinner } from "#ui/loading/LoadingOverlay";
import { ResponsiveModal } from "#ui/overlays/ResponsiveModal";
import { Body1, H1, H2, ScreenReaderOnly } from "#ui/text/Typography";
import { PhotoRequirementsReveal } from "./PhotoRequirementsReveal";
import { SecurityPhotoGallery } from "./SecurityPhotoGallery";
import { SecurityPhotoNotSavedModal } from "./SecurityPhotoNotSavedModal";
import { securityPhotoActions } from "./securityPhotos";

const { fetchSecurityPhotoAction, resetError, setSecurityPhotoAction } = securityPhotoActions;
const FETCH_PHOTOS_ACTION_TYPES = [fetchSecurityPhotoAction.type];
const UPLOAD_PHOTO_ACTION_TYPES = [setSecurityPhotoAction.type];
const FETCH_PARTY_ACTION_TYPES = [fetchBookingVoyageAction.type];

/** Whether the booking's guests are still loading, or will be loaded once the app has checked the network. */
const selectIsPartyLoading = (state: RootState) =>
  selectBookingVoyage(state).length === 0 &&
  (selectNetworkState(state) === NETWORK_STATES.PENDING || selectIsWaitingForAny(state, FETCH_PARTY_ACTION_TYPES));

/** Page for the security photos of the booking's guests. The crew uses the photos to identify guests at the gangway. */
export function SecurityPhotoPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.securityPhoto));
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  useLayoutEffect(() => {
    // The app has already requested the guest list, but the response may have been lost. Retry before asking the guest
    // to sign in again.
    if (selectBookingVoyage(store.getState()).length === 0) dispatch(fetchBookingVoyageAction());
  }, [store, dispatch]);
  return useSelector(selectIsPartyLoading) ? <BusyPage /> : <PartyPhotos />;
}

function PartyPhotos() {
  const dispatch = useDispatch();
  const isFetchingPhotos = useIsWaitingFor(FETCH_PHOTOS_ACTION_TYPES);
  const isUploading = useIsWaitingFor(UPLOAD_PHOTO_ACTION_TYPES);
  const isBusy = isFetchingPhotos || isUploading;

  // Use a layout effect so that the old error is removed before `SecurityPhotoNotSavedModal` shows it.
  useLayoutEffect(() => {
    dispatch(fetchSecurityPhotoAction());
    dispatch(resetError());
  }, [dispatch]);
  useFocusTitleAfterLoading(isBusy);

  return (
    <>
      <div role="alert">{isBusy && <BusyPage isUploading={isUploading} />}</div>
      {!isBusy && <SecurityPhotoBody />}
      <SecurityPhotoNotSavedModal />
    </>
  );
}

/** Focuses the page's title after loading, because the loading page has replaced the focused element. */
function useFocusTitleAfterLoading(isLoading: boolean) {
  const wasLoadingRef = useRef(false);
  useEffect(() => {
    if (wasLoadingRef.current && !isLoading) focusPageTitle();
    wasLoadingRef.current = isLoading;
  }, [isLoading]);
}

function BusyPage({ isUploading = false }) {
  const { formatMessage } = useIntl();
  return (
    <PageContainer>
      {isUploading ? (
        <PageMessage title={formatMessage(appMessages.uploadingSecurityPhoto)} />
      ) : (
        <ScreenReaderOnly>loading</ScreenReaderOnly>
      )}
      <FixedSpinner />
    </PageContainer>
  );
}

function SecurityPhotoBody() {
  const { formatMessage } = useIntl();
  const party = useSelector(selectBookingVoyage);
  const isConnectedToCloud = useSelector(selectNetworkState) === NETWORK_STATES.CLOUD;
  const hasParty = party.length > 0;
  // Only the cloud servers know the booking's guests. Without a connection to the cloud, signing in again wouldn't
  // help, so don't ask the guest to.
  if (!hasParty && isConnectedToCloud) return <NoGuestsFoundModal />;
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0">{formatMessage(appMessages.securityPhoto)}</H1>
        <Body1>{formatMessage(hasParty ? appMessages.uploadSecurityPhoto : appMessages.unableToLoadContent)}</Body1>
        {hasParty && <SecurityPhotoGallery party={party} />}
        {hasParty && <PhotoRequirementsReveal />}
      </PageColumn>
    </PageContainer>
  );
}

/**
 * Dialog shown when the booking's guests can't be found. This means that something is wrong with the sign-in, so
 * closing the dialog signs the guest out.
 */
function NoGuestsFoundModal() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const signOut = () => navigate("/logout");
  const emailAddress = formatMessage(appMessages.securityPhotoNoGuestsEmail);
  const emailLink = (
    <a key="email" href={`mailto:${emailAddress}`} target="_blank" rel="noreferrer">
      {emailAddress}
    </a>
  );
  return (
    <ResponsiveModal isOpen onButtonPress={signOut} onRequestClose={signOut}>
      <Rows>
        <H2 component="h1" margin="0">
          {formatMessage(appMessages.securityPhoto)}
        </H2>
        <Body1>{formatMessage(appMessages.securityPhotoNoGuests, { email: emailLink })}</Body1>
        <Button kind="PRIMARY_CTA" type="button" onClick={signOut}>
          {formatMessage(appMessages.logOut)}
        </Button>
      </Rows>
    </ResponsiveModal>
  );
}

const Rows = styled.div({ display: "grid", justifyItems: "center", gap: "1rem", textAlign: "center" });
