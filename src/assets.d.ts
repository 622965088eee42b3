/**
 * Tells TypeScript what an imported asset yields: an `ImageRequireSource` for pictures, a plain
 * number for fonts and videos.
 */
declare module '*.webp' {
  const source: import('react-native').ImageRequireSource;
  export default source;
}
declare module '*.png' {
  const source: import('react-native').ImageRequireSource;
  export default source;
}
declare module '*.ttf' {
  const source: number;
  export default source;
}
declare module '*.mp4' {
  const source: number;
  export default source;
}
declare module '*.webm' {
  const source: number;
  export default source;
}
