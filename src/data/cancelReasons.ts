/** The entry of every list of reasons that stands for a typed one. */
export const OTHER_REASON_ID = 5;

export type CancelReason = { id: number; name: string };
