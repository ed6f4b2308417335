/*
 * Show ends whatever conversation runs, locks the interface, sets the hero's immortality for talks
 * and gathers the speakers in a ConversationCast. Clicks on the next button then complete a line
 * that is still appearing, move Step on, or end the talk through Hide and report it to the model.
 * A quest enters through OnQuestAdded and waits in a routine until the battle is free for a talk.
 * Current, _cast and Step describe the running conversation; while Current is null, Hide and the
 * clicks do nothing.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Plays a conversation line by line while the HUD is away and the camera looks at the speakers. A quest can ask for one, which
/// then begins as soon as no window is open.
/// </summary>
public sealed class ConversationController : BattleHudPart
{
    /// <summary>Seconds between two looks for open windows.</summary>
    private const float Beat = 0.1f;

    private readonly UiLock _uiLock = new("conversation");

    [Authored] private ConversationPanel _panel;
    [Authored] private Button _nextButton;

    /// <summary>The first one serves conversations that name none.</summary>
    [Authored] private CameraConversationSetting[] _conversationSettings;
    [Authored] private float _cameraVerticalOffset;
    [Authored] private float _cameraSpeed;

    private ConversationCast? _cast;
    private Routine? _interactWhenReady;
    /// <summary>
    /// True from the start of a conversation whose camera setting has ShowBubbleOnEnd until the
    /// camera has turned. Meanwhile the first line's text is held back and clicks are ignored.
    /// </summary>
    private bool _awaitsCamera;

    public bool IsActive => Current is not null;

    [NotAuthored]
    public ConversationDescription? Current { get; private set; }

    /// <summary>Who speaks the current line.</summary>
    [NotAuthored]
    public GameCharacterController? CurrentTarget { get; private set; }

    /// <summary>The index of the current line.</summary>
    [NotAuthored]
    public int Step { get; private set; }

    private CameraSystemController CameraSystem => Battle.CameraSystemController;

    public void Show(string conversationId)
    {
        var conversation = References.Conversations[conversationId];
        CancelSchedulledConversation();
        // Has to come before the new values are set: Hide works on Current and _cast, and turns
        // the former speakers back.
        Hide(withDelay: false);
        (Current, _cast, Step) = (conversation, new ConversationCast(conversation.Lines.Select(static line => line.AvatarView), Battle), 0);
        Hero.Immortal.SetImmortalConversation(true);
        BattleUi.SetState(BattleUiState.Default);
        BattleUi.LockUi(_uiLock);
        HeroController.Command.Stop();
        BattleUi.ResetAutoMode();
        if (conversation.RotateOnStart)
            _cast.TurnToEachOther();

        // An unknown or missing id falls back to the first setting, so the array must hold at
        // least one.
        var setting = Array.Find(_conversationSettings, each => each.Id == conversation.CameraSettingId) ?? _conversationSettings[0];
        // Set before ShowLine, which reads it to decide whether the text may appear yet. ShowLine
        // in turn sets CurrentTarget, which the camera needs below when nobody but the player
        // takes part.
        _awaitsCamera = setting.ShowBubbleOnEnd;
        ShowLine(conversation, _cast);
        CameraSystem.EnterConversation(this, setting, _cameraSpeed, Hero.Position, (_cast.Partner ?? CurrentTarget!.Model).Position);
    }

    /// <summary>Ends the conversation where it is; only its last line finishes it in the model.</summary>
    public void Hide(bool withDelay)
    {
        if (Current is null)
            return;
        // Turns the bodies back while the cast is still known; the next line forgets it.
        _cast?.TurnBack();
        (Current, CurrentTarget, _cast, _awaitsCamera) = (null, null, null, false);
        Hero.Immortal.SetImmortalConversation(false);
        _panel.Hide(withDelay);
        Manager.SoundManager.PlaySound(UiSounds.ConversationSkip);
        CameraSystem.LeaveConversation();
        BattleUi.UnlockUi(_uiLock);
    }

    /// <summary>
    /// An empty id just cancels what was scheduled before.
    /// </summary>
    public void ScheduleInteraction(string avatarViewId)
    {
        CancelSchedulledConversation();
        if (avatarViewId.Length > 0)
            _interactWhenReady = Run(InteractWhenReady(References.AvatarsView[avatarViewId]));
    }

    public void CancelSchedulledConversation() => _interactWhenReady?.Stop();

    public void OnNextButtonClick()
    {
        // TrySkip stands last because it acts as well as answers: it completes a line that is
        // still appearing, and that uses up the click.
        if (Current is not { } conversation || _cast is not { } cast || _awaitsCamera || _panel.TrySkip())
            return;
        // With three lines, clicks at steps 0 and 1 go on, and the click at step 2 ends the
        // conversation.
        if (Step + 1 < conversation.Lines.Count)
        {
            Step++;
            ShowLine(conversation, cast);
            return;
        }
        // Find gives the player's character if the partner isn't there, and the comparison with
        // HeroController below then prevents an interaction with oneself.
        var partner = cast.Find(conversation.AvatarView);
        // The panel goes at once if an interaction follows, and fades out otherwise.
        Hide(withDelay: !conversation.InteractAfterFinish);
        Stage.Log.Info($"Conversation: finished {conversation.Id}");
        World.Conversations.FinishConversation(conversation.Id);
        World.WorldEventBus.SendConversationFinished(conversation.Id);
        Battle.PlayerController.UseBehaviors.ResetTarget();
        if (conversation.InteractAfterFinish && partner != HeroController)
            Battle.PlayerController.UseBehaviors.TryStartInteraction(partner);
    }

    protected override void OnInit()
    {
        Listen(_nextButton, nameof(Button.Clicked), OnNextButtonClick);
        Listen(CameraSystem, nameof(CameraSystem.OnRotationEnd), OnRotationEnd);
        Listen(World.QuestSystem, nameof(QuestSystem.OnQuestAdded), OnQuestAdded);
    }

    protected override void OnDispose()
    {
        (Current, CurrentTarget, _cast) = (null, null, null);
        Hero.Immortal.SetImmortalConversation(false);
    }

    private void OnQuestAdded(Quest quest)
    {
        if (quest.Description.AfterTakenTalkToAvatarViewId is { Length: > 0 } partner)
            ScheduleInteraction(partner);
    }

    private IEnumerator InteractWhenReady(AvatarViewDescription partner)
    {
        yield return Wait.FrameEnd;
        while (!Battle.IsPlaying || Battle.HasDialogs() || BattleUi.IsInCutscene)
            yield return Wait.Seconds(Beat);
        // Forgotten before Show, which cancels the scheduled routine and would otherwise stop the
        // very one it is called from.
        _interactWhenReady = null;
        // Asked after the wait, as what is available may have changed meanwhile; if there is
        // nothing, no conversation starts.
        if (World.Conversations.GetAvailableForAvatarView(partner, Player) is { } conversation)
            Show(conversation.Id);
    }

    /// <summary>
    /// Acts on the first rotation that ends while the text is held back. Clearing the flag keeps
    /// later rotations from showing the line again.
    /// </summary>
    private void OnRotationEnd()
    {
        if (!_awaitsCamera || Current is null || _cast is null)
            return;
        _awaitsCamera = false;
        ShowText(Current, _cast);
    }

    private void ShowLine(ConversationDescription conversation, ConversationCast cast)
    {
        var line = conversation.Lines[Step];
        var speaker = CurrentTarget = cast.Find(line.AvatarView);
        // A speaker more than a metre from the middle of the group is looked at directly; for the
        // others the camera stays on the middle.
        CameraSystem.FollowPosition = cast.PointToWatch(speaker) + Vector3.UnitY * _cameraVerticalOffset;
        if (line.AnimationId.Length > 0)
            speaker.Model.CallAnimation(line.AnimationId);
        Manager.SoundManager.PlaySound(UiSounds.ConversationSkip);
        if (!_awaitsCamera)
            ShowText(conversation, cast);
    }

    private void ShowText(ConversationDescription conversation, ConversationCast cast)
    {
        var line = conversation.Lines[Step];
        // The speaker is looked up again, as the body found by ShowLine may be gone by the time
        // the camera has turned.
        ConversationCast.Speak(cast.Find(line.AvatarView), line.LocalizationId.ToLocalized());
        _panel.Show(line, isLast: Step == conversation.Lines.Count - 1, Manager, Player);
    }
}
