import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { Body3 } from "#ui/text/Typography";

interface Props {
  /** Path of the component in `src/ui/`, or several paths. Paths of components from other folders start with "#". */
  of: string;
  children: ReactNode;
}

/** Example of a component. The heading shows its import path. */
export const ComponentExample = ({ of, children }: Props) => (
  <Section>
    <Path component="h2">{of.startsWith("#") ? of : `#ui/${of}`}</Path>
    {children}
  </Section>
);

const Section = styled.section({ "& + &": { marginTop: "2.5rem" } });

const Path = styled(Body3)({ "&&&": { marginBottom: "0.75rem", fontFamily: "monospace", overflowWrap: "anywhere" } });

export const SAMPLE_TEXT = "A quiet evening at sea, and breakfast in the harbour. ";
export const noop = () => {};
export const samplePlaces = ["Vell Harbour", "Port Amber", "Grey Fjord", "Lantern Bay", "North Cape"];
export const samplePicture = "/src/brand/images/landTour.svg";
