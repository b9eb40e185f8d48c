interface FlatActionCreator<Type extends string, Args extends unknown[], Fields> {
  (...args: Args): { type: Type } & Fields;
  type: Type;
  match(action: { type: string }): action is { type: Type } & Fields;
}

// The whole function is the type parameter: taken apart, a default like `fromPasswordReset = false` would lose its type.
type FlatActionCreatorFor<Type extends string, Make> = Make extends (...args: infer Args) => infer Fields
  ? FlatActionCreator<Type, Args, Fields>
  : never;

/** A creator whose fields stand at the top of the action. Like the toolkit's, it carries its type and a test. */
export function createFlatAction<Type extends string, Make = () => object>(
  type: Type,
  make?: Make,
): FlatActionCreatorFor<Type, Make> {
  const fields = make as ((...args: unknown[]) => object) | undefined;
  const create = (...args: unknown[]) => ({ type, ...fields?.(...args) });
  return Object.assign(create, { type, match: (action: { type: string }) => action.type === type }) as never;
}

/** What most failures carry. */
export const toErrorPayload = (error: unknown) => ({ error });
