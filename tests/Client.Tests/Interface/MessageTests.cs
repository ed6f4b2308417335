/*
 * Checks the windows that may stop a player: messages, questions, an option list, the wait for
 * running actions, and the warnings and terms before the start. Each test opens windows on its own
 * WindowStage, clicks their parts by name and compares the texts from Seen, where null stands for
 * a part that is not shown. Callbacks add words to _calls, which tells which of them ran and in
 * what order. Show opens a message by its case name, and Read walks through the start windows
 * until none is left.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Interface;

public sealed class MessageTests : IDisposable
{
    private readonly WindowStage _game = new();
    private readonly List<string> _calls = [];

    private SystemMessageDialog Message => _game.Get<SystemMessageDialog>();

    private ShowMessageNotifyDialog Question => _game.Get<ShowMessageNotifyDialog>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Null stands for a button that must not be seen. The last value says whether the message may
    /// be left unanswered: a click on the background and the native return must both close it then,
    /// and both must leave it open otherwise.
    /// </summary>
    [Theory]
    [InlineData("space", "Something is in the way", "Quit", null, false)]
    [InlineData("connection", "Something is in the way", null, "Try again", false)]
    [InlineData("update", "A new version is here", "Update", null, false)]
    [InlineData("optional update", "A new version is here", "Update", "Later", false)]
    [InlineData("maintenance", "Maintenance", "Quit", "News", false)]
    [InlineData("authentication", "Signing in failed", "Try again", null, false)]
    [InlineData("expired", "Playing elsewhere", "Quit", null, false)]
    [InlineData("internal", "Loading failed", "Quit", "Send a report", false)]
    [InlineData("save", "Damaged save", "OK", null, true)]
    [InlineData("quit", "Taking a break?", "Quit", "Cancel", true)]
    public void EachMessageHasItsButtons(string which, string header, string? first, string? second, bool canClose)
    {
        Show(which);
        Assert.Equal(
            (header, first, second),
            (WindowStage.Seen(Message, "header"), WindowStage.Seen(Message, "confirmButton"), WindowStage.Seen(Message, "secondButton")));
        WindowStage.Click(Message, "background");
        Assert.Equal(!canClose, Message.IsShow);
        Show(which);
        _game.Dialogs.HandleNativeReturn();
        Assert.Equal(!canClose, Message.IsShow);
    }

    [Fact]
    public void ARetryMayShowTheMessageAgain()
    {
        var timeout = _game.Game.RequestManager.Timeout;
        // The loop has no exit but a stage of exactly 5, so the stages must include that value.
        while (timeout.CurrentTimeOut != 5)
            timeout.SetNextTimeoutStage();
        timeout.Reset();
        // Each click on the retry button runs Again, which shows the same message from inside its
        // own callback. The message must still be open after the click, so hiding it may not come
        // after the callback.
        Message.ShowConnectionNotFound(Again);
        for (var i = 0; i < 3; i++)
            WindowStage.Click(Message, "secondButton");
        Assert.Equal(3, _calls.Count);
        Assert.True(Message.IsShow);
        Assert.Equal(60, timeout.CurrentTimeOut);

        // Three retries are done, and this makes 47 more. The report button must be missing before
        // each of them and appear after the fiftieth.
        for (var i = 3; i < 50; i++)
        {
            Assert.Null(WindowStage.Seen(Message, "confirmButton"));
            WindowStage.Click(Message, "secondButton");
        }

        Assert.Equal("Send a report", WindowStage.Seen(Message, "confirmButton"));

        void Again()
        {
            _calls.Add("retry");
            Message.ShowConnectionNotFound(Again);
        }
    }

    [Fact]
    public void TheServerMayGiveReasons()
    {
        Message.ShowSessionExpired(new RawNode { ["header"] = "ui_maintenance_dialog_title" });
        Assert.Equal("Maintenance", WindowStage.Seen(Message, "header"));
        Assert.StartsWith("Your progress was opened", WindowStage.Seen(Message, "description"));
        WindowStage.Click(Message, "confirmButton");
        Assert.Equal(1, _game.Quits);
    }

    [Fact]
    public void OnlyTheCancelButtonCancels()
    {
        // Three ways of leaving the question come first, and none may run a callback. Ask opens it
        // afresh before each one, so that the click or key meets an open window.
        Ask();
        WindowStage.Click(Question, "background");
        Ask();
        WindowStage.Click(Question, "closeButton");
        Ask();
        _game.Dialogs.HandleNativeReturn();
        Assert.Empty(_calls);
        Ask();
        WindowStage.Click(Question, "secondButton");
        Ask();
        WindowStage.Click(Question, "confirmButton");
        Assert.Equal(["cancel", "confirm"], _calls);

        // The confirm callback writes "too early" if the question is still open when it runs, so
        // the expected "confirm" also proves that the window hides before it calls back.
        void Ask() => Question.ShowConfirmCancel(
            "ui_delete_dialog_caption", "ui_delete_dialog_question", () => _calls.Add(Question.IsShow ? "too early" : "confirm"), () => _calls.Add("cancel"));
    }

    [Fact]
    public void AQuestionLeavesNothingToTheNext()
    {
        // One dialog object serves all these questions, so the panel, price, timer and buttons set
        // up for one must not show in the next.
        Question.ShowGoldPaymentConfirm("ui_delete_dialog_caption", "ui_delete_dialog_question", 120, null);
        Assert.Equal(("payment_confirm", "120"), (Question.PanelId, WindowStage.Seen(Question, "price")));
        Question.Hide();
        Question.ShowCanyonStartFail(90);
        // 90 seconds read as 1m 30s, while the zero given next must hide the timer altogether.
        Assert.Equal(("default", null, "1m 30s"), (Question.PanelId, WindowStage.Seen(Question, "price"), WindowStage.Seen(Question, "timeText")));
        Question.Hide();
        Question.ShowCanyonStartFail(0);
        Assert.Null(WindowStage.Seen(Question, "timer"));
        Question.Hide();
        Question.ShowYesNo("ui_delete_dialog_caption", "ui_delete_dialog_question", null);
        Assert.Equal((null, "Yes", "No"), (WindowStage.Seen(Question, "confirmButton"), WindowStage.Seen(Question, "otherFirstButton"), WindowStage.Seen(Question, "secondButton")));
    }

    [Fact]
    public void ANewQuestionTakesThePlaceOfAnOpenOne()
    {
        // There is no Hide between the two questions. Only the callback of the second may run, so
        // the one for deleting must have been dropped.
        Question.ShowConfirmDelete(() => _calls.Add("delete"));
        Question.ShowSkipTutorial(() => _calls.Add("skip"));
        Assert.Equal("ui_tutorial_skip_window_header".ToLocalized(), WindowStage.Seen(Question, "headerLocalize"));
        WindowStage.Click(Question, "confirmButton");
        Assert.Equal(["skip"], _calls);
    }

    [Fact]
    public void KeysChooseFromALongList()
    {
        var options = _game.Get<OptionSelectDialogController>();
        // Number 20 of 30 is chosen at the start, so one step down and Enter must report 21 and
        // close the list.
        options.Show([.. Enumerable.Range(0, 30).Select(static i => $"{i}")], 20, i => _calls.Add($"{i}"));
        _game.Pass(1);
        Assert.InRange(((Rect)options.Owner.Find("panel")!.Transform).Size.Y, 500, 1000);
        Press(Key.Down);
        Press(Key.Enter);
        Assert.Equal(["21"], _calls);
        Assert.False(options.IsShow);

        void Press(Key key)
        {
            _game.Stage.Input.Feed(key, true);
            _game.Pass(0.05);
            _game.Stage.Input.Feed(key, false);
            _game.Pass(0.05);
        }
    }

    [Fact]
    public void TheGameWaitsWhileAnyActionIsInProgress()
    {
        var maintenance = _game.Game.IngameMaintenance;
        var window = _game.Get<ActionInProgressDialog>();
        maintenance.AddActionInProgress(maintenance.UseCases.Shop, 0);
        Assert.False(window.IsShow);
        maintenance.StartHandling();
        Assert.True(window.IsShow);
        // With a second action added, the end of the first must not close the window, nor may the
        // native return. It closes when the last action is removed.
        maintenance.AddActionInProgress(maintenance.UseCases.Ads, 0);
        maintenance.RemoveActionInProgress(maintenance.UseCases.Shop);
        _game.Dialogs.HandleNativeReturn();
        Assert.True(window.IsShow);
        maintenance.RemoveActionInProgress(maintenance.UseCases.Ads);
        Assert.False(window.IsShow);

        // The second argument delays the sight of the window by that many seconds, not the window
        // itself: at 1.9 seconds it is open with an alpha of 0, and at 2.1 it is fully visible at
        // full size.
        maintenance.AddActionInProgress(maintenance.UseCases.PetMerge, 2);
        _game.Pass(1.9);
        Assert.Equal((true, 0f), (window.IsShow, window.Get<CanvasGroup>()!.Alpha));
        _game.Pass(0.2);
        Assert.Equal((1f, 1f), (window.Get<CanvasGroup>()!.Alpha, window.Owner.Find("panel")!.Transform.LocalScale.X));
    }

    [Theory]
    [InlineData(8000, true, false, new[] { "license" })]
    [InlineData(1499, true, true, new[] { "system_requirements", "license" })]
    [InlineData(8000, false, true, new[] { "system_requirements", "license" })]
    public void WarningsComeBeforeTheTermsUntilTheyAreDismissed(int megabytes, bool isOsSupported, bool warns, string[] windows)
    {
        // Megabytes become bytes by a shift of 20 bits. The cast comes first, as 8000 << 20 is
        // over 8 billion and would overflow an int.
        _game.Game.SystemRequirementHelper = new SystemRequirementHelper((long)megabytes << 20, isOsSupported);
        // The first reading leaves the box unticked, so the warnings return in the second, where
        // the deleted preference brings the terms back too. That reading ticks the box, and the
        // third finds nothing left to show.
        Assert.Equal([.. windows, "done"], Read(tick: false));
        _game.Stage.Preferences.Delete("license");
        Assert.Equal([.. windows, "done"], Read(tick: true));
        Assert.Equal(["done"], Read(tick: false));
        Assert.Equal(warns ? 2 : 0, _game.Stage.Preferences.GetInt("system_requirements_dialog"));
        Assert.Equal(isOsSupported ? 0 : 2, _game.Stage.Preferences.GetInt("deprecation_showed"));
    }

    [Fact]
    public void WindowsTurnRoundWithTheLanguage()
    {
        Show("quit");
        var row = Message.Owner.Find("confirmButton")!.Parent!;
        string[] Order()
        {
            _game.Stage.Ui.RebuildAll();
            return [.. row.Children.Where(static child => child.ActiveSelf)
                .OrderBy(static child => ((Rect)child.Transform).ScreenArea().Min.X).Select(static child => child.Name)];
        }

        Assert.Equal(["secondButton", "confirmButton"], Order());
        // The message stays open here, so a window already on show must turn round as well.
        Translator.CurrentLanguage = Language.Find("ar")!;
        Assert.Equal(["confirmButton", "secondButton"], Order());
        Message.Hide();
        Translator.CurrentLanguage = Language.English;
        Show("quit");
        Assert.Equal(["secondButton", "confirmButton"], Order());
        Assert.Equal("Taking a break?", WindowStage.Seen(Message, "header"));
    }

    [Fact]
    public void WhatTheStartMayShowIsTranslated()
    {
        var assets = _game.Stage.Assets;
        // Inactive texts count too, since they may appear later. Null and empty terms are dropped.
        // The count below keeps an empty set from passing for each language.
        var terms = assets.TemplateAddresses.Where(address => address.StartsWith("popups/") || address.StartsWith("loading/"))
            .SelectMany(address => assets.Load<SceneObject>(address)!.Down<Text>(inactive: true))
            .Select(text => text.Term).OfType<string>().Where(term => term.Length > 0).ToHashSet();
        Assert.True(terms.Count > 20);
        foreach (var language in Language.All)
        {
            Translator.CurrentLanguage = language;
            Assert.DoesNotContain(terms, term => !Translator.HasTranslation(term));
        }
    }

    /// <summary>
    /// Collects the ids of the windows in the order they come, with "done" where the callback ran.
    /// Each confirm must close its window, or the loop would not end.
    /// </summary>
    private List<string> Read(bool tick)
    {
        var seen = new List<string>();
        _game.Game.LicenseDialog.Init(_game.Game, () => seen.Add("done"));
        while (_game.Dialogs.GetTopmostModalDialog() is { } window)
        {
            seen.Insert(seen.Count, window.DialogId);
            if (tick && window is SystemRequirementsDialogController)
                window.Owner.Find("checkBox")!.Get<Murvel.Platform.Ui.Toggle>()!.IsOn = true;
            WindowStage.Click(window, "confirmButton");
        }
        return seen;
    }

    /// <summary>
    /// A name without an arm of its own, such as "quit", opens the message about closing the game,
    /// so a new case needs its own arm.
    /// </summary>
    private void Show(string which)
    {
        Action show = which switch
        {
            "space" => Message.ShowNotEnoughSpace,
            "connection" => () => Message.ShowConnectionNotFound(() => { }),
            "update" => Message.ShowUpdateGame,
            "optional update" => () => Message.ShowUpdateGameIsAvailable(() => { }),
            "maintenance" => Message.ShowMaintenance,
            "authentication" => () => Message.ShowAuthenticationError(() => { }),
            "expired" => () => Message.ShowSessionExpired(null),
            "internal" => Message.ShowInternalError,
            "save" => Message.ShowSaveIncorrect,
            _ => Message.ShowCloseApp,
        };
        show();
    }
}
