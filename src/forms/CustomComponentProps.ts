import type { ComponentType } from "react";

/** Like `Omit`, but applied separately to each member of a union. */
type DistributiveOmit<Props, Names extends PropertyKey> = Props extends unknown ? Omit<Props, Names> : never;

/**
 * Props of a form field: the `component` to render, and all props of this component that the field doesn't provide
 * itself.
 */
export type CustomComponentProps<Props, OwnNames extends PropertyKey> = {
  component: ComponentType<Props>;
} & DistributiveOmit<Props, OwnNames | "component">;
