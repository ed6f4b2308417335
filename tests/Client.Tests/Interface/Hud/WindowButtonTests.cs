/*
 * Drives a whole game session by its inputs and checks which window is on top after a HUD button
 * is clicked or its key pressed. Each test makes its own PlaySession and chains calls that feed an
 * input, let time pass and then read TopWindow. The pauses are part of the checks: a window gets
 * time to open before it is looked for, and time to close before the next input. Besides the plain
 * opening, the tests cover keys pressed over an open window, before the story allows them, and
 * during a raid.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Client.Support;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class WindowButtonTests
{
    [Fact]
    public void EveryButtonOpensItsWindowByMouseAndByItsKey()
    {
        using var play = PlaySession.InMidGame();
        var hud = play.RewindCalendar(claimedDays: 2).Pass(1).Hud;
        (Component Button, Key Key, Type Window)[] buttons =
        [
            (hud.StatsHudButton, Key.Tab, typeof(StatsDialog)),
            (hud.CraftHudButton, Key.G, typeof(CraftDialog)),
            (hud.PetConsoleHudButton, Key.P, typeof(PetConsoleDialog)),
            (hud.WorkshopHudButton, Key.U, typeof(WorkshopDialog)),
            (hud.QuestBookHudWidget.Owner.Down<Button>()[0], Key.K, typeof(BattlepassDialog)),
            (hud.MinimapController, Key.M, typeof(NavigationMapDialog)),
            (hud.ShopV2HudButton, Key.Semicolon, typeof(ShopV2Dialog)),
            (hud.CodexHudButtonController, Key.Comma, typeof(CodexBookDialog)),
            (hud.LeaderboardHudButton, Key.Period, typeof(LeaderboardDialog)),
            (hud.NewsHudButton, Key.Digit6, typeof(NewsDialog)),
            (hud.SettingsController, Key.O, typeof(SettingsDialog)),
        ];

        // Each row runs click, Escape, key, Escape. The null after each Escape proves that the
        // next window comes from the next input and is not the last one still standing.
        foreach (var (button, key, window) in buttons)
        {
            // The key is in both tuples only so that a failure names its row.
            Assert.Equal((key, window), (key, play.Click(button).Pass(0.6).TopWindow?.GetType()));
            Assert.Equal((key, null), (key, play.Press(Key.Escape).Pass(1).TopWindow));
            Assert.Equal((key, window), (key, play.Press(key).Pass(0.6).TopWindow?.GetType()));
            Assert.Equal((key, null), (key, play.Press(Key.Escape).Pass(1).TopWindow));
        }

        Assert.IsType<ShopV2VipPackDialog>(play.Click(hud.VipStatus).Pass(0.6).TopWindow);
        play.Press(Key.Escape).Pass(1).Press(Key.Q).Frames(2).Click(hud.AutoUseSettingsButton).Window<AutoUseSettingsDialog>();
        play.Press(Key.Escape).Pass(1).Press(Key.Q).Frames(2).Press(Key.B).Frames(2);
        Assert.Equal(BattleUiState.Builder, play.Battle.BattleUiController.State);
        // Escape comes first because the battle UI is still in the Builder state here.
        play.Press(Key.Escape).Pass(1).Press(Key.Digit7).Window<RewardCalendarDialog>();
    }

    [Fact]
    public void OverAWindowTheKeysOfTheHudOnlyMoveTheSelection()
    {
        using var play = PlaySession.InMidGame();
        var window = play.Click(play.Hud.CraftHudButton).Pass(0.6).Window<CraftDialog>();
        var first = play.Stage.Ui.Selected;
        // From the HUD, G opens this very window; here it has to move the selection instead.
        var below = play.Press(Key.G).Frames(2).Stage.Ui.Selected;
        Assert.NotSame(first, below);
        Assert.NotSame(below, play.Press(Key.K).Frames(2).Stage.Ui.Selected);
        // The same instance must still be on top, as M and Semicolon would otherwise have put the
        // map or the shop over it.
        Assert.Same(window, play.Press(Key.M).Press(Key.Semicolon).Pass(1).TopWindow);
    }

    /// <summary>Its first pages are hidden ones, which the story fills.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheShipsLogHasAKeyOfItsOwnOnceItIsThere(bool isThere)
    {
        using var play = PlaySession.AtHome(world =>
        {
            var levels = world.Story.Levels;
            // If pages 1 to 3 were hidden, this would give 4, and the false case would set the
            // story to 3, one short of a visible page.
            var first = Enumerable.Range(1, 20).First(page => !levels.GetLevel(page).IsHidden);
            world.SetStoryLevel(isThere ? first : first - 1);
        }).Pass(1).Press(Key.N).Pass(0.6);
        // K opens a BattlepassDialog too, so the type alone proves nothing; the dialog must show
        // the story's own model.
        Assert.Equal(isThere, (play.TopWindow as BattlepassDialog)?.Battlepass == play.World.BattlepassSystem.BattlepassStory.BattlepassModel);
        Assert.Equal(!isThere, play.Shows("ui_hud_key_later".ToLocalized()));
    }

    [Fact]
    public void TheShipsLogStaysClosedWhileARaidHidesTheQuests()
    {
        using var play = PlaySession.InMidGame();
        // The log opens once before the raid, so the null further down cannot come from a session
        // that has no log yet.
        play.Press(Key.N).Window<BattlepassDialog>();
        play.Press(Key.Escape).Pass(1).Invade();
        play.Until(() => play.TopWindow is null, 13).Pass(0.5);
        Assert.Null(play.Press(Key.N).Pass(0.6).TopWindow);
        // Tab still works, so the raid has not silenced the HUD's keys altogether.
        Assert.IsType<StatsDialog>(play.Press(Key.Tab).Pass(0.6).TopWindow);
    }

    /// <summary>Their cross has it, as these keys move no selection.</summary>
    [Fact]
    public void TheMapAndTheCodexAreClosedByTheirOwnKey()
    {
        using var play = PlaySession.InMidGame();
        play.Press(Key.M).Pass(0.6).Window<NavigationMapDialog>();
        // A second later nothing is on top, so the press did not close the map and open it again.
        Assert.Null(play.Press(Key.M).Pass(1).TopWindow);
        play.Press(Key.Comma).Pass(0.6).Window<CodexBookDialog>();
        Assert.Null(play.Press(Key.Comma).Pass(1).TopWindow);
    }
}
