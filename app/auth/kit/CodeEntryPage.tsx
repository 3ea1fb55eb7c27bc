/*
 * Lays out a page with one text field, a button that goes on, the footer and the dialogs. It keeps
 * no state: text, answer and busyness come from the caller's form, and each change or submit goes
 * back to it. The caller supplies the texts and the automation id, from which the ids of the parts
 * are built, such as txtInvitationCodeHeader.
 */
import { Button } from '../../components/buttons/Button';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { localeStrings } from '../../localization/localeStrings';
import { SessionEndedDialog } from '../session/SessionEndedDialog';
import { Entry } from './Entry';
import { ProblemDialog } from './ProblemDialog';
import { SignInFooter } from './SignInFooter';
import { SignInCard, SignInPage } from './SignInPage';
import type { useCodeForm } from './useCodeForm';

interface Props {
  /** In the middle of its automation ids. */
  automationId: 'Workspace' | 'InvitationCode';
  instruction: { id: string; text: string };
  /**
   * Shown with an asterisk behind it.
   */
  label: string;
  placeholder: string;
  /** For a text that no region knows. */
  error: string;
  /**
   * Taken from the hook's own result, so a change there is checked against this page.
   */
  form: ReturnType<typeof useCodeForm>;
  navigation: ScreenNavigation;
  /** Somebody was signed out before this page. */
  hasExpired: boolean;
  onTapLogo: () => void;
}

/** A first page of the sign-in: a name or code that an organisation has given its people leads on. */
export const CodeEntryPage = (props: Props) => {
  const { automationId, instruction, form, navigation, onTapLogo } = props;
  // Clears both parameters, because the invitation screen shows the notice when either is true;
  // with one left, the dialog would stay open.
  const closeNotice = () => navigation.setParams({ sessionExpired: false, isShowSessionExpiredPopup: false });
  // An answer shows in one of two places: 'unknown' marks the entry, while 'noReply' and 'failed'
  // open the dialog.
  return (
    <SignInPage
      instruction={instruction}
      onTapLogo={onTapLogo}
      footer={<SignInFooter navigation={navigation} automationId={automationId} />}
    >
      <SignInCard>
        <Entry
          automationId={automationId}
          labelId={`txt${automationId}Header`}
          label={`${props.label}*`}
          value={form.text}
          placeholder={props.placeholder}
          maxLength={30}
          autoCorrect={false}
          editable={!form.isBusy}
          error={props.error}
          isError={form.answer === 'unknown'}
          useIcon
          onChangeText={form.change}
          onSubmitEditing={form.submit}
        />
      </SignInCard>
      <Button
        automationId={`${automationId}Next`}
        text={localeStrings.nextCapsText}
        isDisabled={!form.canSubmit}
        isBusy={form.isBusy}
        handlePress={form.submit}
      />
      <ProblemDialog problem={form.answer} onClose={form.forgetAnswer} />
      {props.hasExpired && <SessionEndedDialog onClose={closeNotice} />}
    </SignInPage>
  );
};
