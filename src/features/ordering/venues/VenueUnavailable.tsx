import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { fetchOrderingStatus } from "#state/actions/dining";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";

/** In place of a venue that hasn't come yet, or that there isn't. */
export const VenueUnavailable = () => (
  <LoadingOrUnavailablePage
    fetches={[fetchOrderingStatus.type]}
    action={
      <ButtonLink kind="SECONDARY_CTA" to="/atYourService">
        {useIntl().formatMessage(appMessages.atYourService)}
      </ButtonLink>
    }
  />
);
