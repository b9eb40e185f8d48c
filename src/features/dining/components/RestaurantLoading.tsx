import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { refreshRestaurantAvailability, refreshRestaurantsAction } from "#state/actions/dining";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { useHasFooter } from "../useHasFooter";

/** The second stands for the restaurants of guests who have no ship. */
const FETCHES = [refreshRestaurantsAction.type, refreshRestaurantAvailability.type];

/** In place of a page whose restaurant hasn't come, or isn't there. */
export function RestaurantLoading() {
  const { formatMessage } = useIntl();
  const isLoading = useSelector((state: RootState) => selectIsWaitingForAny(state, FETCHES));
  return (
    <PageContainer header footer={useHasFooter()}>
      <LoadingOverlay display={isLoading} />
      {!isLoading && <PageMessage title={formatMessage(appMessages.featureUnavailable)} />}
    </PageContainer>
  );
}
