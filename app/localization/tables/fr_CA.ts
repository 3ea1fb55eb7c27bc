import type { LocaleTable } from '../types';

/** What Canada says in its own way; the rest is French. */
export const fr_CA: LocaleTable = {
  enterMobileNumberText: 'Saisir le numéro de téléphone',
  enterEmailAddressText: 'Saisir le courriel',
  emailAddressText: 'Adresse courriel',
  invalidEmailAddressError: "L'adresse courriel saisie est incorrecte.",
  mobileEmailInstructionsText:
    'Saisissez votre numéro de téléphone ou votre adresse courriel pour localiser votre compte.',
  verificationCodeSentText: 'Code de vérification envoyé!',
  emailVerificationCodeSentMessage:
    "Votre code de vérification a été envoyé à l'adresse courriel que vous avez fournie.",
  phoneVerificationCodeSentMessage:
    'Votre code de vérification a été envoyé au numéro de téléphone cellulaire que vous avez fourni.',
  enterVerificationText:
    'Saisissez ci-dessous le code de vérification reçu par courriel ou texto pour vérifier votre appareil.',
  enterVerificationPlaceholderText: 'Saisissez le code de vérification',
  editText: 'Modifier',
  confirmSignOutMessageText:
    "Êtes-vous sûr de vouloir vous déconnecter de l'application? Veuillez confirmer ou annuler ci-dessous.",
  offlineConnectionMessage:
    "Nous rencontrons des difficultés avec la connexion à l'Internet. Veuillez vous connecter à un réseau et réessayer.",
  sosViewCountryListText: 'VOIR LA LISTE DES PAYS',
  selectAccountText: 'Sélectionnez le compte',
  selectAccountDescription:
    'Votre adresse courriel/numéro de téléphone est associé à plusieurs comptes. Veuillez sélectionner le compte que vous souhaitez afficher.',
  haveCredentials: "Vous disposez d'un nom d'utilisateur et d'un mot de passe?",
  noAlertCardHeader: 'Bon travail!',
  emailContactText: 'Courriel',
  connectionLostText: 'Connexion perdue! Veuillez vous reconnecter.',
  offineHeaderText: 'Hors ligne!',
  locationBasedAlertText: "Autoriser les alertes basées sur l'emplacement",
  receiveAlertsForLocationText: 'Recevoir les alertes basées sur votre emplacement',
  listButtonsConfirm: 'Confirmer et fermer la session',
  notAUserShortText: 'Pas encore inscrit? S’inscrire',
};
