import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { fetchOrderingStatus } from "#state/actions/ordering";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";

/** In place of a venue that hasn't come yet, or that there isn't. */
export function VenueUnavailable() {
  const { formatMessage } = useIntl();
  const isLoading = useSelector((state: RootState) => selectIsWaitingForAny(state, [fetchOrderingStatus.type]));
  return (
    <PageContainer header footer>
      <LoadingOverlay display={isLoading} />
      {!isLoading && (
        <PageMessage
          title={formatMessage(appMessages.featureUnavailable)}
          action={
            <ButtonLink kind="SECONDARY_CTA" to="/atYourService">
              {formatMessage(appMessages.atYourService)}
            </ButtonLink>
          }
        />
      )}
    </PageContainer>
  );
}
