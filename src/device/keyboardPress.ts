/** A phone presses by touch. */
export const keyboardPress = {};
