import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { H5 } from "../text/Typography";

/** One of the things that a guest decides on a page. */
export const ChoiceSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <Heading component="h2">{title}</Heading>
    {children}
  </section>
);

/** The texts of the catalogue begin with a small letter. */
const Heading = styled(H5)({ "&&&": { margin: "0 0 0.5rem", "&::first-letter": { textTransform: "uppercase" } } });
