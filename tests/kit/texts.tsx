import { Link as RouterLink } from "react-router";
import { InlineLabelValue } from "#features/identity/crew/InlineLabelValue";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueBlock } from "#ui/text/LabelValueBlock";
import { LabelValueList } from "#ui/text/LabelValueList";
import { PageHeading } from "#ui/text/PageHeading";
import { Price } from "#ui/text/Price";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Temperature } from "#ui/text/Temperature";
import { TextDivider } from "#ui/text/TextDivider";
import { TimeLabel } from "#ui/text/TimeLabel";
import * as Typography from "#ui/text/Typography";
import { ComponentExample } from "./ComponentExample";

const { Body1, Link } = Typography;

const html =
  "<p>Bring a coat.</p><ul><li>Boots are lent</li><li>Tea is <b>served</b></li></ul><script>alert(1)</script>";

export const Texts = () => (
  <>
    <ComponentExample of="text/Typography">
      {Object.entries(Typography).map(([name, Member]) => (
        <Member key={name}>{name}: an evening at sea</Member>
      ))}
      <Body1>
        Text with a{" "}
        <Link component={RouterLink} to="/spa">
          link inside
        </Link>
        .
      </Body1>
    </ComponentExample>
    <ComponentExample of="text/LabelValueList, text/LabelValue">
      <LabelValueList>
        <LabelValue label="Price" value={<Price price={219} />} bold />
        <LabelValue label="Duration" value="2 hours" />
        <LabelValue label="Departs" value="9:15 AM / 11:30 AM" />
      </LabelValueList>
    </ComponentExample>
    <ComponentExample of="text/LabelValueBlock, #features/identity/crew/InlineLabelValue">
      <LabelValueBlock label="Deck" value="10, aft" />
      <InlineLabelValue label="Cabin" value="8042" />
    </ComponentExample>
    <ComponentExample of="text/Price">
      <Body1>
        <Price price={1219.5} />, <Price price={80} currency="EUR" />
      </Body1>
    </ComponentExample>
    <ComponentExample of="text/SanitizedHtml">
      <SanitizedHtml component={Body1} as="div" html={html} />
    </ComponentExample>
    <ComponentExample of="text/PageHeading">
      <PageHeading title="Nothing planned" subtitle="Look what the day has to offer." />
    </ComponentExample>
    <ComponentExample of="text/TextDivider, text/TimeLabel, text/Temperature">
      <TextDivider text="or" />
      <TimeLabel label="Leaves at" dateTime="5:30 PM" type="DARK" />
      <Temperature celsius={22} fahrenheit={72} />
    </ComponentExample>
  </>
);
