import styled from "@emotion/styled";
import treatments from "#brand/images/treatments.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { BREAKPOINTS } from "#brand/theme/breakpoints";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";

/** Page with the wellness partner's menu, which is a single picture. */
export function SpaWellnessMenuPage() {
  const { formatMessage } = useIntl();
  const name = formatMessage(appMessages.spaWellnessZenhara);
  usePageTitle(name, formatMessage(appMessages.browseSpaCatalog));
  return (
    <PageContainer>
      <HiddenPageHeading>{name}</HiddenPageHeading>
      <Menu src={treatments} alt={name} />
    </PageContainer>
  );
}

const Menu = styled.img({ display: "block", width: "100%", maxWidth: BREAKPOINTS.tablet, margin: "0 auto" });
