import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { fetchDigitalKeycard } from "../actions";
import { selectDigitalKeycard } from "../selectors";
import { CruisePassCard } from "./CruisePassCard";

const LOADING_ACTION_TYPES = [fetchDigitalKeycard.type];

/** Page with the guest's digital key card. There is no server call for its data yet. */
export function CruisePassPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const keycard = useSelector(selectDigitalKeycard);
  const isFetchingKeycard = useIsWaitingFor(LOADING_ACTION_TYPES);
  usePageTitle(formatMessage(appMessages.cruisePass), formatMessage(appMessages.myAccount));
  useEffect(() => {
    dispatch(fetchDigitalKeycard());
  }, [dispatch]);

  return (
    <PageContainer>
      <LoadingOverlay display={isFetchingKeycard} />
      {keycard && <CruisePassCard keycard={keycard} />}
      {!keycard && !isFetchingKeycard && <PageMessage title={formatMessage(appMessages.noDigitalKeycardAvailable)} />}
    </PageContainer>
  );
}
