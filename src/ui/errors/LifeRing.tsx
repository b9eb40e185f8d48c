import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { backgroundImages } from "#brand/images/backgroundImages";
import { appMessages } from "#brand/messages/appMessages";
import { mainContentError } from "#state/actions/errors";
import { BaseCard } from "../cards/BaseCard";
import { DiamondLine } from "../icons/DiamondLine";
import { BackgroundWithLogo } from "../layout/backgrounds";
import { Spacer } from "../layout/boxes";
import { PageContainer } from "../layout/PageContainer";
import { H1 } from "../text/Typography";
import { SimpleLifeRing } from "./SimpleLifeRing";

interface LifeRingProps {
  /** Whether to explain that the feature is available only on board. */
  offShipProtection?: boolean;
}

/** Error page, shown when a page fails to render or its content doesn't exist. */
export function LifeRing({ offShipProtection = false }: LifeRingProps) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(mainContentError());
  }, [dispatch]);
  return (
    <Page>
      <BackgroundWithLogo imgSrc={backgroundImages.background} />
      <Card>
        <Spacer top right bottom left>
          <H1 align="center">
            <FormattedMessage {...(offShipProtection ? appMessages.offShipProtection : appMessages.lifeRing)} />
          </H1>
          <DiamondLine />
          <Spacer bottom />
          <SimpleLifeRing />
        </Spacer>
      </Card>
    </Page>
  );
}

const Page = styled(PageContainer)({ display: "flex", padding: "1rem" });

const Card = styled(BaseCard)({ margin: "auto", background: "rgba(255, 255, 255, 0.5)", textAlign: "center" });
