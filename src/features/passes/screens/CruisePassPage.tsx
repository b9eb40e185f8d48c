import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectDigitalKeycard } from "#state/selectors/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { fetchDigitalKeycard } from "../actions";
import { CruisePassCard } from "../components/CruisePassCard";

const LOADING = [fetchDigitalKeycard.type];

/** The guest's key card. No server tells about it yet. */
export function CruisePassPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const keycard = useSelector(selectDigitalKeycard);
  const isWaiting = useIsWaitingFor(LOADING);
  usePageTitle(formatMessage(appMessages.cruisePass), formatMessage(appMessages.myAccount));
  useEffect(() => {
    dispatch(fetchDigitalKeycard());
  }, [dispatch]);

  return (
    <PageContainer>
      <LoadingOverlay display={isWaiting} />
      {keycard && <CruisePassCard keycard={keycard} />}
      {!keycard && !isWaiting && <PageMessage title={formatMessage(appMessages.noDigitalKeycardAvailable)} />}
    </PageContainer>
  );
}
