import { createRoot } from "react-dom/client";
import { MemoryRouter, Link as RouterLink } from "react-router";
import { Button } from "#ui/buttons/Button";
import { ButtonGroup } from "#ui/buttons/ButtonGroup";
import { BUTTON_KINDS } from "#ui/buttons/buttonKinds";
import { ResponsiveGrid } from "#ui/layout/ResponsiveGrid";
import { Spacer } from "#ui/layout/Spacer";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import * as Typography from "#ui/text/Typography";

const { Body1, Link } = Typography;

const root = document.getElementById("root") as HTMLElement;
createRoot(root).render(
  <MemoryRouter>
    <Spacer top right bottom left>
      {Object.entries(Typography).map(([name, Member]) => (
        <Member key={name}>{name}: a quiet evening at sea</Member>
      ))}
      <Body1>
        Text with a{" "}
        <Link component={RouterLink} to="/spa">
          link inside
        </Link>{" "}
        it.
      </Body1>
      <SanitizedHtml component={Body1} align="justify" html="&lt;b&gt;Bold&lt;/b&gt; and <script>x</script>plain" />
      {Object.values(BUTTON_KINDS).map((kind) => (
        <p key={kind}>
          <Button kind={kind} type="button">
            {kind}
          </Button>
        </p>
      ))}
      <ButtonGroup>
        <Button kind="PRIMARY_CTA">One</Button>
        <Button kind="TERTIARY_CTA">Two</Button>
      </ButtonGroup>
      <ResponsiveGrid columns={2}>
        <Button kind="PRIMARY_CTA">Book this treatment for everybody</Button>
        <Button kind="SECONDARY_CTA">Back</Button>
      </ResponsiveGrid>
    </Spacer>
  </MemoryRouter>,
);
