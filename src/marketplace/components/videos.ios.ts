import kivo_signin_video from '@assets/videos/kivo_signin_video_ios.mp4';

export const Videos = { kivo_signin_video };
