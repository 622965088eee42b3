// Deployment data: the web addresses of the three environments. EXPO_PUBLIC_PLATFORM lets a phone build
// talk to another platform, such as the local one on the developer's machine.
export const platformAddress = process.env.EXPO_PUBLIC_PLATFORM ?? 'https://app.kivo.example';
