/** The text of a GraphQL operation, with the types of its answer and its variables. */
export type GraphQLDocument<Data, Variables = Record<string, never>> = {
  text: string;
  /** Only carries the types. */
  types?: (variables: Variables) => Data;
};

/** Nothing is parsed here: that takes the client's code, which comes with the first operation. */
export function gql(parts: TemplateStringsArray, ...values: string[]): { text: string } {
  return { text: String.raw({ raw: parts }, ...values) };
}
