import styled from "@emotion/styled";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { formatFullName } from "#core/text";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";
import { Button } from "../buttons/Button";
import { GiftIcon } from "../icons/GiftIcon";
import { ResponsiveModal, type ResponsiveModalProps } from "../overlays/ResponsiveModal";
import { LabelValue } from "../text/LabelValue";
import { Body3, H3, H5 } from "../text/Typography";
import { getRemainingCredits } from "./getRemainingCredits";

interface Props extends Pick<ResponsiveModalProps, "isOpen" | "onButtonPress"> {
  party: readonly PartyMember[];
  /** Whether to show buttons that open the dining and excursion pages. */
  actionAvailable?: boolean;
}

/** Dialog with each guest's remaining credits for dining and excursions. */
export function PromotionalCreditModal({ party, actionAvailable, isOpen, onButtonPress }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const cart = useSelector(({ cruise }: RootState) => cruise.cart);
  return (
    <ResponsiveModal className="promotions_modal" isOpen={isOpen} onButtonPress={onButtonPress}>
      <Content>
        <Title component="h1" margin="0" tabIndex={-1}>
          <GiftIcon width="24" height="24" aria-hidden />
          {formatMessage(appMessages.promotionalCredit)}
        </Title>
        {party
          .filter(({ diningCount, totalShxDollarAmountLeft }) => diningCount || totalShxDollarAmountLeft)
          .map((guest) => {
            const { dining, shorex } = getRemainingCredits(guest, cart, party);
            return (
              <div key={guest.userID}>
                <H5 component="h2" margin="0 0 0.25rem">
                  {formatFullName(guest)}
                </H5>
                {!!guest.diningCount && (
                  <LabelValue
                    label={formatMessage(appMessages.complimentaryDining)}
                    value={formatMessage(appMessages.creditAvailable, { number: dining })}
                  />
                )}
                {!!guest.totalShxDollarAmountLeft && (
                  <LabelValue
                    label={formatMessage(appMessages.excToursTitle)}
                    value={formatMessage(appMessages.amountAvailable, { number: formatPrice(shorex) })}
                  />
                )}
              </div>
            );
          })}
        {party.some(({ shorexCount }) => shorexCount) && (
          <Body3>*{formatMessage(appMessages.shorexCreditApplied)}</Body3>
        )}
        {actionAvailable && (
          <Actions>
            <Button kind="PRIMARY_CTA" type="button" onClick={() => dispatch(routerReplace("/diningAndDrinks"))}>
              {formatMessage(appMessages.bookDining)}
            </Button>
            <Button kind="PRIMARY_CTA" type="button" onClick={() => dispatch(routerReplace("/shorex"))}>
              {formatMessage(appMessages.bookShoreExcursion)}
            </Button>
          </Actions>
        )}
      </Content>
    </ResponsiveModal>
  );
}

const Content = styled.div({ display: "grid", gap: "1rem" });

const Title = styled(H3)({ display: "flex", alignItems: "center", gap: "0.5rem", paddingRight: "2rem" });

const Actions = styled.div({ display: "flex", flexWrap: "wrap", justifyContent: "center", gap: "0.75rem" });
