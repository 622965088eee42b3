/*
 * Gathers the pictures of the sign-in flow under one map of names. Some are bundled here, others
 * are taken from the general map, and one is the logo chosen for the edition being built. The map
 * is filled once as the module loads, so the general map and the logo must be ready by then.
 */
import type { ImageRequireSource } from 'react-native';
import { IMAGES as GENERAL } from './images';
import { editionLogo } from './imagesLogo';

/**
 * Held in a constant because two names below, `login` and `kivoLoginBackground`, show the same
 * picture.
 */
const login = require('@assets/images/signIn/auth/login.webp');

/**
 * Left without a type so that the exported map can take its names from here: a new entry needs no
 * second declaration. The paths stay literal strings, since the bundler resolves `require` while
 * building.
 */
const pictures = {
  login,
  kivoLogoAr: editionLogo,
  right: require('@assets/images/signIn/auth/right.webp'),
  left: require('@assets/images/signIn/auth/left.webp'),
  cloudBack: GENERAL.cloudBack,
  cloudBackAr: GENERAL.cloudBackAr,
  kivoLoginBackground: login,
  kivoLoginLogo: GENERAL.kivoLoginLogo,
  welcomeHand: GENERAL.welcomeHand,
  onBoardingBackground: GENERAL.onBoardingBackground,
  rivu: require('@assets/images/signIn/onBoarding/rivu.webp'),
  uploadExcel: require('@assets/images/signIn/onBoarding/uploadExcel.webp'),
  manualEntry: require('@assets/images/signIn/onBoarding/manualEntry.webp'),
  sideMenu: GENERAL.sideMenu,
  owner: GENERAL.owner,
  notificationBill: require('@assets/images/signIn/headerIcons/notification.webp'),
  build: require('@assets/images/signIn/onBoarding/build.webp'),
  office: GENERAL.office,
  uploadFile: require('@assets/images/signIn/onBoarding/uploadFile.webp'),
  contractDefaultImage: require('@assets/images/signIn/onBoarding/contractDefaultImage.webp'),
  contractNo: require('@assets/images/signIn/onBoarding/contractNo.webp'),
  leaseDate: require('@assets/images/signIn/onBoarding/leaseDate.webp'),
  tenantName: require('@assets/images/signIn/onBoarding/tenantName.webp'),
  correct: GENERAL.correct,
  infoRed: require('@assets/images/signIn/onBoarding/info-red.webp'),
};

/** The pictures of signing in and of the first steps, by name. */
export const IMAGES: { [Name in keyof typeof pictures]: ImageRequireSource } = pictures;
