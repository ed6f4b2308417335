/*
 * Checks the HUD as a whole: where its buttons stand on screens of several shapes, which parts a
 * tutorial may hold back, and what a fight costs in memory. The first two tests read a PlaySession
 * in mid-game, while the last drives a HudFight through many frames and measures between them.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class HudFrameTests
{
    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(2520, 1080)]
    public void NoButtonCoversAnotherOrLeavesTheScreen(int width, int height)
    {
        using var play = PlaySession.InMidGame(options: new PlayOptions { Width = width, Height = height });
        var root = play.Pass(1).Picture($"hud_{width}").Hud.RootGo;

        // Several handlers can share one transform, hence Distinct; without it a button would
        // count as covering itself twice.
        var areas = root.Down<IPointerDownHandler>().Select(each => (Rect)((Component)each).Transform).Distinct()
            .Where(rect => rect.Owner.Down<GamepadButtonHotkey>().Count > 0).Select(rect => rect.ScreenArea()).ToList();

        // Keeps the checks below from passing on an empty or nearly empty list.
        Assert.True(areas.Count > 15);
        Assert.All(areas, area => Assert.True(area.Min.X >= 0 && area.Min.Y >= 0 && area.Max.X <= width && area.Max.Y <= height));
        // The one match allowed is the area itself. The comparisons are strict, so buttons that
        // only touch, one ending at 100 where the next begins, don't count as covering each other.
        Assert.All(areas, area => Assert.Single(areas, other => other.Min.X < area.Max.X && area.Min.X < other.Max.X
            && other.Min.Y < area.Max.Y && area.Min.Y < other.Max.Y));
    }

    [Fact]
    public void WhatTheTutorialHidesStaysHiddenWhenItsOwnRuleWouldShowIt()
    {
        using var play = PlaySession.InMidGame();
        var ui = play.Battle.BattleUiController;

        ui.SetTutorialEnabledUi(new TutorialUiSwitches(Vault: false, Dpad: false));
        // Changing a pet makes the button's own rule run again, and the switch has to win over it.
        play.Player.Pets.Pets.AllPets[0].SetIsNew(false);
        play.Down(Key.W).Frames(3);
        Assert.False(play.Hud.PetConsoleHudButton.IsVisible);
        Assert.Null(play.Character.Movement.Direction);

        ui.SetTutorialEnabledUi(new TutorialUiSwitches());
        Assert.Equal(play.Player.Pets.Pets.AllPets.Count(pet => pet.IsNew), play.Hud.PetConsoleHudButton.Count);
        Assert.True(play.Hud.PetConsoleHudButton.IsVisible);
    }

    [Fact]
    public void TheHudInAFightAllocatesNothing()
    {
        using var fight = new HudFight();
        fight.Play(240);

        // The location lives on, and a sound or a late asset allocates at any moment. What recurs with each frame, blow or second shows
        // in every stretch, as each is longer than a second.
        Assert.Contains(0, Enumerable.Range(0, 30).Select(_ => BytesOfStretch()));
        // The measurement means something only if these parts were on the screen, so their
        // presence is checked too.
        Assert.NotEmpty(fight.Session.All<UiHpHudController>());
        Assert.NotEmpty(fight.Session.All<CharacterMarkerStatusEffectIconController>());
        Assert.Single(fight.Session.All<CatchChanceView>());

        // The counter covers this thread alone and only grows, so a collection in between can't
        // hide an allocation.
        long BytesOfStretch()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            fight.Play(40);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
