import { loyaltyImages } from "#brand/images/loyaltyImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { LOYALTY_TIERS } from "./loyaltyTiers";

interface Props {
  loyalty: { fleetCode: string; code?: string };
  className?: string;
}

/** Badge for the guest's loyalty level. Some levels have no badge. */
export function LoyaltyBadge({ loyalty: { fleetCode, code }, className }: Props) {
  const { formatMessage } = useIntl();
  const { name, image } = LOYALTY_TIERS[fleetCode]?.[String(code)] ?? {};
  const src = image && loyaltyImages[image];
  if (!src) return null;
  return (
    <img
      src={src}
      height="75"
      alt={formatMessage(appMessages.keycardLoyaltyLevel, { level: name })}
      className={className}
    />
  );
}
