/*
 * Checks what floats over characters: name markers, damage numbers and speech. The tests hurt
 * characters or make them speak through their models, let frames pass, then read the marker
 * controller, its two number budgets or the visible texts. Player and enemy numbers are counted
 * apart, and time must pass for a budget to empty again.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class MarkerTests
{
    [Fact]
    public void ASummonedPetIsNamedOnce()
    {
        using var play = PlaySession.InMidGame();
        var pets = play.Pass(2).Player.Pets.Pets;
        // The same key lets a pet out and calls it back, so one that is already out goes home
        // first and the next press surely brings it.
        if (pets.SpawnedPet is not null)
            play.Press(Key.Digit1).Pass(3);

        play.Press(Key.Digit1).Pass(3).Picture("marker_pet");

        var pet = pets.SpawnedPet!.CharacterModel;
        var marker = play.BattleUi.CharacterMarkers.MarkersInUse.Single(marker => marker.Character.Model == pet);
        Assert.Single(marker.Owner.Down<Text>(), text => text.Value == pet.LocalizedName);
    }

    [Fact]
    public void AHitShowsOneNumberAndACrowdOfThemLeavesThePlayerTheirOwn()
    {
        using var play = PlaySession.InMidGame();
        var markers = play.UntilMortal().BattleUi.CharacterMarkers;
        var enemy = play.SpawnStill(HudMoves.Lizard, new Vector3(2, 0, -1), level: 30).Model;

        enemy.Hurt(30, play.Character);
        Assert.Equal(["30"], play.TextsIn(Assert.Single(play.Frames().All<UiHpHudController>())));

        enemy.Hurt(77, play.Character, critical: true);
        play.Character.Hurt(150, enemy);
        play.Character.SpeechModel.Say("That one had teeth.", duration: 3, isLocalized: true);
        play.Character.Suffer("slowdown", 9);
        play.Player.AddExp(40, "test", "test");
        play.Battle.BattleUiController.ShowHudNotify("broken_weapon".ToLocalized(), BattleUiNotifyHudType.Fail);
        play.Pass(0.3).Picture("hud_fight");

        for (var i = 0; i < 20; i++)
            enemy.Hurt(1, play.Character);
        // The player's count of 2 comes from the earlier hit of 150, still showing after 0.3
        // seconds, and this one of 5. The twenty enemy hits stop at MaxItems and take nothing from
        // it.
        play.Character.Hurt(5, enemy);
        Assert.Equal((HpHudBudget.MaxItems, 2), (markers.OtherNumbers.CurrentItems, markers.PlayerNumbers.CurrentItems));
        Assert.Equal(0, play.Pass(2.5).BattleUi.CharacterMarkers.OtherNumbers.CurrentItems);
    }

    [Fact]
    public void EveryKindOfNumberRisesFromTheSamePlace()
    {
        using var play = PlaySession.InMidGame();
        var enemy = play.UntilMortal().SpawnStill(HudMoves.Lizard, new Vector3(2, 0, -1), level: 30).Model;

        foreach (var critical in new[] { false, true })
        {
            // The budget is filled within one frame, so a number pushed away by those already
            // there would start outside the range of 0 to 10.
            for (var i = 0; i < HpHudBudget.MaxItems; i++)
                enemy.Hurt(1, play.Character, critical: critical);
            Assert.All(play.Frames().All<UiHpHudController>(), static number =>
                Assert.InRange(((Rect)number.Owner.Down<UiAnimator>().Single().Transform).AnchoredPosition.Y, 0, 10));
            // Lets the plain numbers run out, so that the critical ones find an empty budget.
            play.Pass(2.5);
        }
    }

    [Fact]
    public void AMarkerIsSeenNearThePlayerOnlyAndGoesBackToThePoolWithItsNumbers()
    {
        using var play = PlaySession.AtHome();
        var markers = play.BattleUi.CharacterMarkers;
        var creature = play.SpawnStill(HudMoves.Lizard, new Vector3(3, 0, 0), level: 30);
        var marker = markers.MarkersInUse.Single(each => each.Character == creature);
        Assert.True(marker.IsVisibleOnScreen);

        // Single also proves that a marker out of range stays in use; it is only hidden.
        Assert.False(play.PutAt(creature.Model.Position + new Vector3(0, 0, 8)).Frames().BattleUi.CharacterMarkers.MarkersInUse
            .Single(each => each == marker).IsVisibleOnScreen);

        play.PutAt(creature.Model.Position + new Vector3(0, 0, 2));
        // Puts a number on the marker first, so that the count of 0 below shows the number went
        // back with it.
        creature.Model.Hurt(3);
        creature.SetMarkerVisible(false);
        Assert.DoesNotContain(marker, markers.MarkersInUse);
        Assert.Equal(0, markers.OtherNumbers.CurrentItems);

        creature.SetMarkerVisible(true);
        Assert.Contains(marker, markers.MarkersInUse);
    }

    [Fact]
    public void APhraseIsSeenForItsTimeEvenInACutscene()
    {
        using var play = PlaySession.AtHome();
        play.Character.SpeechModel.Say("First things first.", duration: 1, isLocalized: true);
        play.Battle.BattleUiController.SetCutsceneEnabledUi(false);

        Assert.True(play.Pass(0.5).Shows("First things"));
        // By now 1.5 seconds have passed, more than the phrase's duration of 1.
        Assert.False(play.Pass(1).Shows("First things"));
    }
}
