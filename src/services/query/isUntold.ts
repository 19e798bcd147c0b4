/** Of a list: after a refusal nobody knows whether it is empty. */
export const isUntold = ({ data, isSuccess }: { data: readonly unknown[]; isSuccess: boolean }) =>
  !isSuccess && data.length === 0
