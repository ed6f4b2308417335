/*
 * Covers the ways the HUD tells the player something: the short message list, the achievement and
 * bonus banners, and floating notes beside buttons. Messages enter through the battle UI
 * controller or the notify manager, and the tests then pass time and read what is shown. Many of
 * the waits are set against display times, so changing how long a message or banner lasts also
 * changes what these tests see.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Shop;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class NoticeTests
{
    [Fact]
    public void UrgentMessagesComeFirstAndPlainOnesThatWaitedTooLongAreDropped()
    {
        using var play = PlaySession.AtHome();
        var (ui, notices) = (play.Battle.BattleUiController, play.Hud.NotifyHud);
        // The five messages are queued before a frame runs, so their order on screen comes from
        // their type and not from the order of these calls.
        ui.ShowHudNotify("plain", BattleUiNotifyHudType.Info);
        ui.ShowHudNotify("done", BattleUiNotifyHudType.Success);
        ui.ShowHudNotify("failed", BattleUiNotifyHudType.Fail, limited: true);
        // The second limited failure never shows up in the lists below, since the first is still
        // waiting.
        ui.ShowHudNotify("failed again", BattleUiNotifyHudType.Fail, limited: true);
        ui.ShowHudNotify("careful", BattleUiNotifyHudType.Warning);

        Assert.Equal(["careful", "failed"], play.Frames(2).Hud.NotifyHud.ShownMessages);
        // Two messages fit at a time. After 3.1 seconds the first pair is gone and "done" has its
        // turn, while "plain" has waited too long and is missing here and in the next check.
        Assert.Equal(["done"], play.Pass(3.1).Hud.NotifyHud.ShownMessages);
        Assert.Empty(play.Pass(3.1).Hud.NotifyHud.ShownMessages);

        ui.ShowHudNotify("one", BattleUiNotifyHudType.Info);
        ui.ShowHudNotify("two", BattleUiNotifyHudType.Info);
        Assert.Equal(["one", "two"], play.Frames(2).Hud.NotifyHud.ShownMessages);

        ui.ShowHudNotify("late", BattleUiNotifyHudType.Warning);
        // Switching the HUD off and on clears both the shown lines and the waiting "late", with no
        // frame needed in between.
        ui.SetCutsceneEnabledUi(false);
        ui.SetCutsceneEnabledUi(true);
        Assert.Empty(notices.ShownMessages);
    }

    [Fact]
    public void ABannerWaitsForWindowsToCloseAndIsShownOnce()
    {
        using var play = PlaySession.AtHome();
        var achievements = play.Player.AchievementsSystem;
        var achievement = achievements.GetAchievements()[0];
        var shown = 0;
        play.BattleUi.BattleNotificationController.OnStartNotification += () => shown++;

        // The key opens a window, which holds the banner back for the next 3 seconds.
        play.Press(Key.O);
        achievement.Notification = true;
        achievements.CallAchievementChanged(achievement);
        // The second call for the same achievement must not queue a second banner; the count of 1
        // below depends on it.
        achievements.CallAchievementChanged(achievement);
        play.Pass(3);
        Assert.Equal(0, shown);

        play.Press(Key.Escape).Until(() => shown > 0, 2);
        play.Battle.BattleUiController.ShowHudNotify("one", BattleUiNotifyHudType.Success, "icon/axe");
        play.Battle.BattleUiController.ShowHudNotify("two", BattleUiNotifyHudType.Success, "icon/axe");
        Assert.True(play.Pass(0.5).Picture("hud_banner").Shows(achievement.Description.Name.ToLocalized()));
        // Screen Y grows upwards, so the banner's top edge has to stay at or below the bottom edge
        // of the lowest message.
        var lowest = play.Hud.NotifyHud.Owner.Down<NotifyHudItemController>().Min(static line => ((Rect)line.Transform).ScreenArea().Min.Y);
        Assert.True(((Rect)play.Find("plate").Transform).ScreenArea().Max.Y <= lowest);
        play.Pass(6);
        Assert.Equal((1, false), (shown, achievement.Notification));

        // Its next stage, right after the first, is news of its own.
        achievement.Notification = true;
        // Showing the banner cleared the Notification flag, so it is set again before this call,
        // and the count goes to 2.
        achievements.CallAchievementChanged(achievement);
        play.Pass(6);
        Assert.Equal((2, false), (shown, achievement.Notification));
    }

    [Fact]
    public void ABannerOfTheLastVisitWaitsUntilTheGameIsSeen()
    {
        var (shown, covered) = (false, false);
        using var play = PlaySession.AtHome(
            static test => test.Player.Cooking.FoodPermanentBonuses.OnFoodConsumed(test.References.FoodPermanentBonuses.Values.First()),
            new()
            {
                // On a slow computer the HUD is there long before the location.
                Settings = settings => settings with
                {
                    Development = settings.Development with { LoadingSteps = 0, AddPanels = game => game.Run(Watch(game)) },
                },
            });

        play.Until(() => shown, 3);
        Assert.False(covered);

        IEnumerator Watch(GameManager game)
        {
            // Polls once a frame from inside the game, because the test itself gets control only
            // after loading. Comparing with true also covers the time when there is no battle
            // controller yet. The loading screen is read in the very frame in which the banner is
            // first seen.
            while (game.BattleController?.BattleUiController.Container.BattleNotificationController.IsShowing != true)
                yield return null;
            (shown, covered) = (true, game.InitialLoadingScreen.IsShow);
        }
    }

    [Fact]
    public void AFloatingNoteRisesAndReturnsToItsPool()
    {
        using var play = PlaySession.AtHome();
        // The note is taken from the cache by hand, so it needs Init before Show. It is visible
        // after 1 second, half of which was the delay, and given back after 2.
        var note = play.Game.CacheManager.TakeByPath<UiNotifyHudController>(
            UiNotifyHudController.Address, play.Game.UiManager.NotifyManager.NotifyRoot.Owner)!;
        note.Init(play.Game);
        note.Show("-1 Tonic", 26, delay: 0.5f, speed: 1, NotifyHudType.Neutral);

        Assert.True(play.Pass(1).Shows("-1 Tonic"));
        play.Pass(1);
        Assert.True(note.IsDisposed);
    }

    [Fact]
    public void ANoteBesideAButtonGoesWithTheButton()
    {
        using var play = PlaySession.InMidGame();
        play.Game.UiManager.NotifyManager.ShowBad("Nothing to store", new Vector3(play.Stage.Screen.Size / 2, 0));

        Assert.True(play.Frames(2).Shows("Nothing to store"));
        Assert.False(play.Press(Key.B).Pass(0.3).Shows("Nothing to store"));
        Assert.Equal(BattleUiState.Builder, play.Battle.BattleUiController.State);
    }

    [Fact]
    public void WhatStoringAllBringsIsToldAboveTheMurvelsAndNotInTheNextWindow()
    {
        using var play = PlaySession.InMidGame();
        play.Player.Vips.ProcessStates([new VipState(VipsModel.GlobalVipId, play.World.TsNow.Now + 1000, IsFree: false)]);
        play.Press(Key.Digit5).Frames(2);
        // Labels may exist while transparent, so the visible one is found by its alpha, and Single
        // fails if two are visible.
        var note = play.All<LabelNotifyController>().Single(static note => note.Get<CanvasGroup>()!.Alpha > 0);
        var murvels = play.Hud.PocketPetGroupController.Owner.Down<PocketPetHudButtonController>();

        // Assert.All passes on an empty list, so this makes sure there is something to compare.
        Assert.NotEmpty(murvels);
        Assert.All(murvels, murvel => Assert.True(((Rect)murvel.Transform).ScreenArea().Max.Y < ((Rect)note.Transform).ScreenArea().Min.Y));
        play.Press(Key.P).Until(() => play.Game.DialogsManager.HasDialogs, 3);
        Assert.Equal(0, note.Get<CanvasGroup>()!.Alpha);
    }
}
