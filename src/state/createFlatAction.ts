interface FlatActionCreator<Type extends string, Args extends unknown[], Fields> {
  (...args: Args): { type: Type } & Fields;
  type: Type;
  match(action: { type: string }): action is { type: Type } & Fields;
}

// The whole function is the type parameter: taken apart, a default like `fromPasswordReset = false` would lose its type.
type FlatActionCreatorFor<Type extends string, CreateFields> = CreateFields extends (
  ...args: infer Args
) => infer Fields
  ? FlatActionCreator<Type, Args, Fields>
  : never;

/**
 * Creates an action creator whose fields are at the top level of the action, not in a `payload`. Like those of Redux Toolkit,
 * it has the properties `type` and `match`.
 */
export function createFlatAction<Type extends string, CreateFields = () => object>(
  type: Type,
  createFields?: CreateFields,
): FlatActionCreatorFor<Type, CreateFields> {
  const getFields = createFields as ((...args: unknown[]) => object) | undefined;
  const actionCreator = (...args: unknown[]) => ({ type, ...getFields?.(...args) });
  const match = (action: { type: string }) => action.type === type;
  return Object.assign(actionCreator, { type, match }) as FlatActionCreatorFor<Type, CreateFields>;
}

/** What most failures carry. */
export const toErrorPayload = (error: unknown) => ({ error });
