/*
 * Runs a talk with one character from StartChat until the dialog is hidden. StartChat picks the
 * opening state, and Invite, ShowWaiting and Refuse each set the text and the controls together.
 * Send marks the question in the model and passes it to the chat manager, whose callback feeds the
 * model; the model's status event then leads to OnStatusChanged, which shows the outcome. The
 * partner and its info are set while a talk lasts and cleared by EndChat, and without info the
 * status handler does nothing. The battle's camera, interface lock and rotations are taken on
 * entering and given back on hiding.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Lets the player ask a character, and shows the answer, while the camera watches the two.</summary>
[TypeKey<DialogController>("ai_chat_dialog")]
public sealed class AIChatQuestionDialogController : ModalDialogController
{
    /// <summary>
    /// The same object locks and unlocks the battle interface, so it has to live as long as the
    /// dialog.
    /// </summary>
    private readonly UiLock _uiLock = new("ai_chat");

    [Authored] private Text _avatarNameText;
    [Authored] private CustomizableImageController _avatarPortrait;
    [Authored] private AIChatLimitsController _limitsController;

    /// <summary>Of a fixed height: what doesn't fit is on further pages.</summary>
    [Authored] private Text _responseText;
    [Authored] private Button _nextPageButton;
    [Authored] private Image _pressToContinueArrow;
    [Authored] private Text _nextPageText;

    /// <summary>The input with its button. While an answer is read it waits, and <see cref="_askButton"/> stands beside it.</summary>
    [Authored] private CanvasGroup _playerTextRoot;
    [Authored] private InputField _inputField;
    [Authored] private Button _sendButton;

    /// <summary>Over the waiting input: who clicks there wants to write.</summary>
    [Authored] private Button _enableInputButton;
    [Authored] private Button _askButton;

    /// <summary>Takes the place of the other when there are no questions left, and tells so.</summary>
    [Authored] private Button _askInactiveButton;

    [Authored] private CameraConversationSetting _conversationSetting;
    [Authored] private float _cameraSpeed = 2;
    [Authored] private float _idleAlpha = 0.4f;

    /// <summary>
    /// Set only between entering and leaving the conversation, and only if there is a battle;
    /// ExitConversationMode relies on it to know whether there is something to give back.
    /// </summary>
    private BattleController? _battle;
    private ConversationCast? _cast;

    /// <summary>Before the talk; none if the two didn't turn to each other.</summary>
    private Vector3? _playerRotation;
    private GameCharacterController? _partner;
    private AIChatAvatarInfo? _info;

    private AIChatModel Model => _manager.RunningPlayer.AIChat;

    private AIChatSettingsDescription Settings => _manager.RunningWorld.References.AIChatSettings;

    public void StartChat(GameCharacterController partner)
    {
        var view = partner.AvatarView;
        // A character without settings has no texts to show, so the dialog stays closed and
        // nothing has been changed yet.
        if (Settings.GetAvatarInfo(view.Id) is not { } info)
        {
            Stage.Log.Warning($"Avatar {view.Id} was not found in AIChatSettingsDescription");
            return;
        }

        Show();
        (_partner, _info) = (partner, info);
        _avatarNameText.SetLocalizedText(view.Name.ToLocalized());
        _avatarPortrait.Setup(_manager, view.GetPortraitIcon(""), view.PortraitHairLayer, view.PortraitSkinLayer);
        EnterConversationMode(partner, info);
        if (Model.Limits is null)
            Stage.Log.Warning("AI chat limits was not loaded, check server connection");
        // The first case that fits wins: missing limits, then used-up limits, then a question
        // still pending for this character, and only then a welcome with open input. A pending
        // question survives closing the dialog, which is why the waiting state can be the opening
        // one.
        if (Model.Limits is null)
            Refuse(info.ResponseErrorText);
        else if (Model.IsRequestLimit())
            Refuse(info.RequestLimitText);
        else if (Model.IsWaitingForResponse(view.Id))
            ShowWaiting(info);
        else
            Invite(Model.IsFirstRequest(view.Id) ? info.FirstWelcomeText : info.ReturnWelcomeText);
    }

    /// <summary>Forgets the character and gives the scene back.</summary>
    public void EndChat()
    {
        (_partner, _info) = (null, null);
        // Does nothing if no conversation was entered, so it can be called again without harm.
        ExitConversationMode();
    }

    /// <summary>From its first page.</summary>
    public void SetResponseText(string text)
    {
        // Takes finished text, not a term. The page is reset because the previous text may have
        // been left on a later one.
        _responseText.SetLocalizedText(text);
        _responseText.Page = 1;
    }

    public void SetResponseLocalizedText(string term) => SetResponseText(term.ToLocalized());

    public override void SelectDefaultControl() => _inputField.Select();

    protected override void OnInit()
    {
        // Passes each added character through the correction for the regular font before it enters
        // the field.
        _inputField.Validator = (_, _, added) => TextHelper.CorrectChar(Stage.Ui.Fonts.Regular, added);
        Listen(_inputField, nameof(InputField.Changed), (string _) => UpdateSendButton());
        // Submitting from the field doesn't go through the send button, so Send repeats the
        // button's conditions itself.
        Listen(_inputField, nameof(InputField.Submitted), (string _) => Send());
        Listen(_sendButton, nameof(Button.Clicked), Send);
        Listen(_askButton, nameof(Button.Clicked), AskAgain);
        Listen(_askInactiveButton, nameof(Button.Clicked), AskAgain);
        Listen(_enableInputButton, nameof(Button.Clicked), WriteAgain);
        Listen(_nextPageButton, nameof(Button.Clicked), ShowNextPage);
    }

    protected override void OnShow()
    {
        ListenWhileShown(Model, nameof(AIChatModel.OnStatusChanged), OnStatusChanged);
        _limitsController.Show(_manager);
    }

    protected override void OnHide()
    {
        // Hiding doesn't cancel a question on its way: its answer still reaches the model, but no
        // longer this dialog.
        _limitsController.Hide();
        EndChat();
    }

    protected override void OnUpdate()
    {
        // The page count is read anew on each update, so new text needs no extra call. With 3
        // pages, page 2 offers the next one with the arrow turned by half a circle; page 3 offers
        // the way back with the arrow unturned. A single page counts as the last and hides the
        // button.
        var pages = _responseText.PageCount;
        _nextPageButton.Owner.SetActive(pages > 1);
        var isLast = _responseText.Page >= pages;
        _nextPageText.Term = isLast ? "brk2_ui_dialog_gpt_previous" : "next_conversation";
        _pressToContinueArrow.Transform.LocalRotation = isLast ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI);
    }

    private void EnterConversationMode(GameCharacterController partner, AIChatAvatarInfo info)
    {
        // Outside a battle the talk works as text alone, without camera, sounds, lock or turning.
        if (_manager.BattleController is not { } battle)
            return;

        _battle = battle;
        _manager.SoundManager.PlaySound(UiSounds.ConversationStart);
        _cast = new ConversationCast([partner.AvatarView], battle);
        if (info.RotateOnConversation)
        {
            // Must be read before the two turn to each other, or the turned rotation would be the
            // one restored.
            _playerRotation = battle.PlayerCharacter.Model.Rotation;
            _cast.TurnToEachOther();
        }

        battle.BattleUiController.SetState(BattleUiState.Default);
        battle.BattleUiController.LockUi(_uiLock);
        battle.CameraSystemController.FollowPosition = partner.Model.Position + Vector3.UnitY;
        battle.CameraSystemController.EnterConversation(
            this, _conversationSetting, _cameraSpeed, battle.PlayerCharacter.Model.Position, partner.Model.Position);
    }

    private void ExitConversationMode()
    {
        // The battle may have ended before the dialog closes; then nothing in it is touched, but
        // the fields are still cleared below.
        if (_battle.Alive())
        {
            _battle.BattleUiController.UnlockUi(_uiLock);
            _battle.CameraSystemController.LeaveConversation();
            _manager.SoundManager.PlaySound(UiSounds.ConversationEnd);
            _cast?.TurnBack();
            // Comes after TurnBack, so that the player's stored rotation is the last one applied.
            if (_playerRotation is { } rotation)
                _battle.PlayerCharacter.Model.SetRotation(rotation);
        }

        (_battle, _cast, _playerRotation) = (null, null, null);
    }

    private void Send()
    {
        var (text, avatarId) = (_inputField.Value, _info?.AvatarViewId);
        // The field is not interactable while an answer is awaited or read, so this also stops a
        // second question before the input is opened again.
        if (string.IsNullOrWhiteSpace(text) || avatarId is null || !_inputField.IsInteractable)
            return;

        // Both are fetched now and kept for the callback, which may run after the dialog has been
        // closed or has moved on to another character.
        var (model, player) = (Model, _manager.RunningPlayer);
        // The model has to know whom the question is for before it is sent, since the callback
        // asks it whether that character is still waiting.
        model.PrepareQuestionRequest(avatarId);
        Play(_info!.AnimationOnLoading);
        ShowWaiting(_info);
        _manager.RunningWorld.Providers.Analytics.SendQuest("ai_chat", "NPC_dialog", avatarId, 0);
        var gender = player.Character.Customization.Gender.ToString().ToLowerInvariant();
        _manager.AIChatManager.GetGptAnswerRequest(avatarId, gender, Translator.CurrentLanguage.Code, player.Name, text, response =>
        {
            // A failure doesn't tell whose it is, and somebody else may have been asked meanwhile.
            if (response is not null || model.IsWaitingForResponse(avatarId))
                model.ProcessChatResponse(response);
        });
    }

    private void OnStatusChanged()
    {
        if (_info is not { } info)
            return;

        switch (Model.GetRequestStatus())
        {
            // An answer for another character matches no case and leaves the current text and
            // controls as they are.
            case AIChatRequestStatus.ResponseSuccess when Model.GetResponseAvatarId() == info.AvatarViewId:
                var answer = Model.GetResponse() ?? "";
                // Cut before NoParse, so the limit counts characters of the answer itself. With a
                // limit of 300, an answer of 420 loses its last 120; one of 250 stays whole, as
                // Min keeps the range within the string.
                SetResponseText(TextHelper.NoParse(answer[..Math.Min(answer.Length, Settings.ResponseTextLimit)]));
                ShowControls(Model.IsRequestLimit() ? _askInactiveButton : _askButton);
                break;
            case AIChatRequestStatus.ResponseFail:
                Play(info.AnimationOnError);
                // Invite opens an empty input again, so the player can ask anew after a failure.
                Invite(info.ResponseErrorText);
                break;
            case AIChatRequestStatus.RequestLimit:
                Play(info.AnimationOnError);
                Refuse(info.RequestLimitText);
                break;
        }
    }

    /// <summary>The last answer can be read on while the player writes.</summary>
    private void AskAgain()
    {
        if (_info is not { } info)
            return;
        // The limits may have changed since the answer was shown, so they are checked on each
        // click and not taken from the button that is visible.
        if (Model.IsRequestLimit())
            Refuse(info.RequestLimitText);
        else
            EnableInput();
    }

    private void WriteAgain()
    {
        // Brings the input back into view even without questions left; it then stays dimmed and
        // can't be written in.
        ShowControls(_playerTextRoot);
        if (!Model.IsRequestLimit())
            EnableInput();
    }

    private void Invite(string term)
    {
        SetResponseLocalizedText(term);
        EnableInput();
    }

    private void EnableInput()
    {
        ShowControls(_playerTextRoot);
        SetInput(canWrite: true);
        // Each opening of the input takes the length limit from the settings and starts without
        // the previous question.
        _inputField.CharacterLimit = Settings.RequestTextLimit;
        _inputField.Value = "";
        _inputField.ActivateInputField();
    }

    private void ShowWaiting(AIChatAvatarInfo info)
    {
        SetResponseLocalizedText(info.ResponseWaitingText);
        ShowControls(_playerTextRoot);
        SetInput(canWrite: false);
    }

    private void Refuse(string term)
    {
        SetResponseLocalizedText(term);
        // With no controls shown there is no way to ask; only the text and its pages remain.
        ShowControls(null);
    }

    /// <summary>After the last page comes the first one.</summary>
    private void ShowNextPage() => _responseText.Page = _responseText.Page % _responseText.PageCount + 1;

    /// <summary>
    /// Makes one of three layouts. For either ask button the input stays visible, the send button
    /// gives way and the click area over the input is on. For the text root the input and the send
    /// button are on and both ask buttons off. For null the input root is off too. Whether the
    /// input can be written in is left to SetInput.
    /// </summary>
    private void ShowControls(Component? shown)
    {
        var isReading = shown == _askButton || shown == _askInactiveButton;
        _playerTextRoot.Owner.SetActive(shown is not null);
        _sendButton.Owner.SetActive(!isReading);
        _enableInputButton.Owner.SetActive(isReading);
        _askButton.Owner.SetActive(shown == _askButton);
        _askInactiveButton.Owner.SetActive(shown == _askInactiveButton);
    }

    private void SetInput(bool canWrite)
    {
        _inputField.Interactable = canWrite;
        _playerTextRoot.Alpha = canWrite ? 1 : _idleAlpha;
        // Has to follow the change of Interactable, because the button's state is derived from the
        // field's.
        UpdateSendButton();
    }

    private void UpdateSendButton() => _sendButton.Interactable = _inputField.IsInteractable && !string.IsNullOrWhiteSpace(_inputField.Value);

    private void Play(string animationId)
    {
        // An empty id means that there is no animation for this moment. The character may also
        // have vanished while its answer was awaited.
        if (animationId.Length > 0 && _partner.Alive())
            _partner.Model.CallAnimation(animationId);
    }
}
