import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { fetchOrderingStatus } from "#state/actions/dining";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";

/** Placeholder for a venue's page, shown while the venues are loading or if the venue doesn't exist. */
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
