import { z } from 'zod';

/** A text that must be typed; blanks alone don't count. */
export const requiredText = (message: string) => z.string().trim().min(1, message);

/** For rules that look at several fields: puts a message under one of them. */
export const refusalsIn =
  <Values>(context: z.RefinementCtx<Values>) =>
  (name: keyof Values, message: string) =>
    context.addIssue({ code: 'custom', path: [name], message });
