import kivo_signin_video from '@assets/videos/kivo_signin_video.webm';

export const Videos = { kivo_signin_video };
