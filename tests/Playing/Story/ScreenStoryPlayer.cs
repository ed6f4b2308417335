/*
 * Drives the story player through the real game's keyboard, mouse and windows. PrepareMove brings
 * the hero into a state fit for the next move: hints obeyed, windows closed, tasks claimed, health
 * looked after. Await is the heart of it: it plays frame by frame until a condition holds, and on
 * the way lets HandleInterruptions revive, listen, close modal dialogs and defend. A move that
 * can't go on is dropped with an OperationCanceledException, while Stuck stands for a loop or
 * search that has run out of tries.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Worlds.Story;

namespace Murvel.Playing.Story;

/// <summary>
/// Plays the story in the real game, by keys and clicks alone. Wherever the tutorial points at a button, it presses that before
/// it thinks for itself.
/// </summary>
public sealed partial class ScreenStoryPlayer : StoryPlayer
{
    /// <summary>Controls that a hint only explains.</summary>
    private static readonly string[] Explained =
    [
        "ui_use_button", "ui_attack_button", "ui_catch_button", "ui_quest_widget", "ui_assign_worker_button", "ui_stealth_button", "ui_auto_button",
        "ui_put_all_button", "ui_weather", "ui_workshop_button", "ui_shop_button", "ui_codex_button", "ui_emotions_button",
        "ui_pet_ability_button", "ui_hp_bar_player", "ui_experience_bar", "ui_minimap", "ui_word", "ui_window_families",
    ];

    private readonly PlaySession _play;
    /// <summary>
    /// The game's clock at the start, so that Time begins at zero.
    /// </summary>
    private readonly double _start;

    public ScreenStoryPlayer(PlaySession play)
    {
        (_play, _feet, _start) = (play, new Footwork(play), play.Game.TsNow.Now);
        RecallLandmarks();
        NoteArrival();
    }

    /// <summary>The terms of the hints that have been on the screen.</summary>
    public HashSet<string> HintsSeen { get; } = [];

    /// <summary>The terms of those that it has obeyed with a click, in their order.</summary>
    public List<string> HintsFollowed { get; } = [];

    public override double Time => _play.Game.TsNow.Now - _start;

    protected override World World => _play.World;

    protected override LocationModel Location => _play.Battle.Location;

    private ConversationController Conversations => _play.BattleUi.ConversationController;

    private List<TutorialUiText> Bubbles => _play.Game.UiManager.TutorialHighlightRoot.Down<TutorialUiText>();

    /// <summary>
    /// ReadHints gives such a quest more frames before it looks at the bubbles.
    /// </summary>
    private bool HasLesson => World.QuestSystem.GetActiveQuests().Any(static quest => quest.Description.Behaviour is not null);

    private bool IsBuilding => _play.Battle.BuilderController.BuilderMode;

    protected override void PrepareMove()
    {
        Wait(0.2);
        Glance();
        CloseWindows();
        NoteLandmarks();
        ClaimTasks();
        if (Player.Invasion.CheckProcessing())
            FightInvasion();
        // The tonic is tried only below 40 percent health, and resting follows only if it doesn't
        // help. From level 20 on, an empty weapon cell away from home is a reason to rest too.
        if ((Health < 0.4f && !DrinkTonic()) || (Level >= 20 && !IsHome && Hero.EquipCells.WeaponCell?.Stack is null))
            Rest();
    }

    /// <summary>
    /// The condition never holds, so the time runs out in full, with interruptions handled
    /// meanwhile; even zero seconds play a frame. It can therefore throw if the hero dies.
    /// </summary>
    protected override void Wait(double seconds) => Await(() => false, seconds);

    /// <summary>
    /// Empty, so lingering costs no game time.
    /// </summary>
    protected override void Linger(double seconds)
    {
    }

    protected override void TalkTo(CharacterModel npc)
    {
        Approach(() => _play.Battle.Characters.GetValueOrDefault(npc), npc.Position);
        _play.Press(Key.E);
        // This wait does more than pass time: if the key has begun a conversation, Await hears it
        // out through Listen.
        Wait(1);
    }

    protected override void HearCall(AvatarViewDescription speaker)
    {
        CloseWindows();
        Wait(3);
    }

    protected override void GiveTo(CharacterModel npc) => TalkTo(npc);

    /// <summary>Lets the tutorial see how things stand, and does what it says.</summary>
    /// <returns>Whether it has said anything.</returns>
    private bool Glance()
    {
        var before = HintsFollowed.Count;
        // Ends when ReadHints returns null. Each hint is read afresh after the last click, since
        // obeying one may bring up the next.
        for (var clicks = 0; ReadHints() is var (control, term); clicks++)
        {
            // Thirty-one hints may be obeyed in a row; one more means that the clicks change
            // nothing.
            if (clicks > 30)
                throw Stuck($"Obeying '{term}' leads nowhere");
            HintsFollowed.Add(term);
            Obey(control);
            _play.Pass(1.5);
        }

        return HintsFollowed.Count > before;
    }

    private void Obey(SceneObject control)
    {
        // With two highlighted cells the tutorial wants something dragged from one to the other,
        // and a click wouldn't do.
        if (_play.BattleUi.TutorialUi.DragHighlight.Cells is var (from, to))
            _play.Drag(_play.ViewOf(from), _play.ViewOf(to));
        else
            _play.Click(control);
    }

    /// <returns>The control that one of them wants pressed.</returns>
    private (SceneObject Control, string Term)? ReadHints()
    {
        _play.Frames(HasLesson ? 15 : 1);
        return NoteHints();
    }

    /// <summary>
    /// Records every visible bubble up to the first that wants a press, and returns that one. Await
    /// calls it for the record alone, Glance through ReadHints to obey.
    /// </summary>
    private (SceneObject Control, string Term)? NoteHints()
    {
        foreach (var bubble in Bubbles.Where(static bubble => bubble.IsSeen))
        {
            // Add is true only for a new term, so each hint is pictured once.
            if (HintsSeen.Add(bubble.Term))
                _play.Picture(bubble.Term);
            // A bubble counts as a request if it hangs on a highlighted control, its term has no
            // "_found", and the control isn't in Explained. "tutorial_open_log" is obeyed even on
            // a control listed there.
            if (bubble.Anchor?.Up<TutorialUiHighlight>() is { } control
                && !bubble.Term.Contains("_found")
                && (bubble.Term == "tutorial_open_log" || !Explained.Contains(control.TutorialUiId)))
                return (control.Owner, bubble.Term);
        }

        return null;
    }

    /// <summary>Plays on until something holds, dealing with whatever comes between.</summary>
    private bool Await(Func<bool> condition, double seconds, Action? meanwhile = null)
    {
        for (var end = Time + seconds; !condition(); _play.Frames())
        {
            if (Time > end)
                return false;
            // Time spent on interruptions is given back: a limit of 10 seconds with a talk of 7
            // runs out after 17.
            end += HandleInterruptions();
            // Hints that come and go during a long wait are noted too, without being obeyed.
            if (_play.Stage.Time.FrameCount % 5 == 0)
                NoteHints();
            meanwhile?.Invoke();
        }

        return true;
    }

    /// <returns>The seconds that it has taken.</returns>
    private double HandleInterruptions()
    {
        var start = Time;
        // Revive ends by throwing, so nothing below runs for a dead hero, and the throw passes
        // through Await and drops the move.
        if (Hero.IsDead)
            Revive();
        // While a level loads, neither talk, windows nor enemies are dealt with.
        if (_play.Game.GameSceneManager.IsLevelLoading())
            return 0;
        if (Conversations.IsActive)
            Listen();
        // Other windows stay open, because the waiting move may have opened them itself.
        if (_play.TopWindow is ModalDialogController)
            CloseWindows();
        DefendSelf();
        return Time - start;
    }

    private void Listen()
    {
        // Movement and held keys are released first, or the hero would go on walking or striking
        // during the talk.
        LetGo();
        for (var presses = 0; Conversations.IsActive; presses++)
        {
            if (presses > 60)
                throw Stuck("A conversation never ends");
            _play.Pass(1);
            if (presses == 0)
                _play.Picture("talk_" + Conversations.Current?.Id);
            _play.Press(Key.Enter);
        }

        _play.Pass(1);
    }

    private void Revive()
    {
        LetGo();
        Deaths++;
        // Read before waking up, while the last hit still belongs to this death.
        var killer = Hero.LastHit.Attacker is { } foe ? $"{foe.AvatarId} of level {foe.Level}" : "something";
        _play.Until(() => _play.BattleUi.DeathScreenController.Container.Root.ActiveSelf).Pass(1);
        var left = _play.Battle;
        _play.Press(Key.Enter).UntilDone(() => _play.Game.BattleController != left);
        // After a raid its results cover the screen and must be confirmed before play goes on.
        if (Player.Invasion.IsInvasionResults)
            _play.UntilDone(() => _play.TopWindow is InvasionCompleteDialog).Pass(0.5).Click("confirmButton");
        _play.UntilPlaying();
        _play.Until(() => !_play.Battle.PlayerController.IsCurrentlyWakingUp);
        NoteArrival();
        // Thrown even though waking has worked: the hero is at home now, and the interrupted move
        // can't go on from there.
        throw new OperationCanceledException($"is killed by {killer}, and wakes at home");
    }

    private void LetGo()
    {
        _play.Steer(Vector3.Zero);
        foreach (var key in (Key[])[Key.E, Key.F])
        {
            // Only a key that is down is released.
            if (_play.Stage.Input.Held(key))
                _play.Up(key);
        }
    }

    private void CloseWindows()
    {
        // The builder counts as a window here, since it also has to be left before the hero can
        // act.
        for (var presses = 0; _play.TopWindow is not null || IsBuilding; presses++)
        {
            if (presses > 20)
                throw Stuck($"{_play.TopWindow?.DialogId ?? "The builder"} doesn't close");
            LetGo();
            // These two are waited out, not pressed away.
            if (_play.TopWindow is ActionInProgressDialog or InvasionStartDialog)
                _play.UntilDone(() => _play.TopWindow is not (ActionInProgressDialog or InvasionStartDialog));
            else
                _play.Press(presses % 3 == 2 ? Key.Enter : Key.Escape).Pass(0.4);
        }
    }

    /// <summary>Opens a window by its key.</summary>
    private T Open<T>(Key key)
        where T : DialogController
    {
        for (var tries = 0; _play.TopWindow is not T; tries++)
        {
            if (tries > 10)
                throw Stuck($"{key} doesn't open {typeof(T).Name}");
            CloseWindows();
            // The pause grows by half a second with each try: 0, 0.5, 1, up to 5 seconds at the
            // eleventh, after which it throws.
            Wait(tries * 0.5);
            _play.Press(key).Pass(0.4);
        }

        return (T)_play.TopWindow;
    }

    /// <summary>Clicks the control that the tutorial knows by an id.</summary>
    private void Click(string tutorialUiId) => _play.Click(Control(tutorialUiId) ?? throw Stuck($"{tutorialUiId} isn't shown")).Pass(0.3);

    private TutorialUiHighlight? Control(string tutorialUiId) =>
        _play.All<TutorialUiHighlight>().Find(control => control.TutorialUiId == tutorialUiId);

    private void ConfirmIfAsked()
    {
        // The question gets 0.4 seconds to appear; without one nothing is clicked. If several
        // buttons bear one of the two names, the last is taken, and there must be at least one.
        if (_play.Pass(0.4).TopWindow is ShowMessageNotifyDialog question)
            _play.Click(question.Owner.Down<Button>().Last(static button => button.Owner.Name is "confirmButton" or "otherFirstButton")).Pass(0.4);
    }

    /// <summary>Turns the mouse wheel over a list until something is in sight, and clicks it.</summary>
    private void ClickInList(SceneObject list, Func<SceneObject?> find)
    {
        var area = ((Rect)list.Transform).ScreenArea();
        // Sixty turns go one way, then up to 120 the other: sixty to come back and sixty beyond
        // the start, so a row on either side is found.
        for (var turn = 0; turn < 180; turn++)
        {
            // A row may exist while scrolled out of view, so its centre must lie within the list's
            // area.
            if (find() is { } row && area.Contains(((Rect)row.Transform).ScreenArea().Center))
            {
                // Looked up again after the pause, since the list may have rebuilt its rows.
                _play.Pass(0.3).Click(find()!).Pass(0.2);
                return;
            }

            _play.MoveMouse(area.Center).Stage.Input.FeedScroll(new Vector2(0, turn < 60 ? -1 : 1));
            _play.Pass(0.2);
        }

        throw Stuck($"It isn't in {list.Path}");
    }
}
