import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { fetchOrderingStatus } from "#state/actions/dining";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { AwaitedPage } from "#ui/layout/AwaitedPage";

/** In place of a venue that hasn't come yet, or that there isn't. */
export const VenueUnavailable = () => (
  <AwaitedPage
    fetches={[fetchOrderingStatus.type]}
    action={
      <ButtonLink kind="SECONDARY_CTA" to="/atYourService">
        {useIntl().formatMessage(appMessages.atYourService)}
      </ButtonLink>
    }
  />
);
