import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { Body1 } from "#ui/text/Typography";

const BRAND_HAS_BOOKING_WEBSITE = byBrand({ QMR: true, VRX: true, LKQ: false });

/** Note with a link to the brand's website, where guests can book excursions for several days in one purchase. */
export function PreCruiseMultiPurchaseNote() {
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const followLink = useLinkHandler();
  if (!BRAND_HAS_BOOKING_WEBSITE || !isPreCruise) return null;
  const address = formatMessage(appMessages.preCruisePurchaseMultipleURL);
  const link = (
    <a
      key="link"
      href={address}
      onClick={(event) => {
        if (followLink(address) !== false) event.preventDefault();
      }}
    >
      {formatMessage(appMessages.preCruisePurchaseMultipleLink)}
    </a>
  );
  return (
    <Body1 data-testid="precruisePurchaseMulti">{formatMessage(appMessages.preCruisePurchaseMultiple, { link })}</Body1>
  );
}
