/** The bundler gives a browser the video's address. */
export const LoopingVideo = ({ source }: { source: number }) => (
  <video
    src={String(source)}
    autoPlay
    loop
    muted
    playsInline
    style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
  />
);
