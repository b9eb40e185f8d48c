import type { ComponentType } from "react";

/** Like `Omit`, but keeps a union of props as a union. */
type DistributiveOmit<Props, Names extends PropertyKey> = Props extends unknown ? Omit<Props, Names> : never;

/**
 * Props of a field: `component`, which renders the field, and all props of this component that the field doesn't set
 * itself.
 */
export type CustomComponentProps<Props, Given extends PropertyKey> = {
  component: ComponentType<Props>;
} & DistributiveOmit<Props, Given | "component">;
