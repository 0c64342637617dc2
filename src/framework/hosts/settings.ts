/**
 * What hosts and servers know the game by. Filled in for a release on each of them; nothing of it
 * is needed in a browser. Secrets stay on the servers: whoever plays can read this file.
 */
export const settings = {
  /** The line with the software's registration number below the advice of the first scene. */
  registration: '',
  /** The remote configuration; "#" stands for the host and the version. */
  configuration: './oss/qmvr/#.json',
  /** A build for testers has a configuration of its own. */
  isProduction: true,
  /** Units of the rewarded videos. */
  adverts: { ks: '', tt: '', vivo: '', oppo: '', wx: '' },
  /** Of the statistics for WeChat. */
  analyticsKey: '',
  socketServer: 'wss://play.example.com:8443',
  /** The class of the Android app that hears the game. */
  androidActivity: 'AppActivity',
  privacyPolicy: 'https://www.example.com/privacy',
  userAgreement: 'https://www.example.com/agreement',
};
