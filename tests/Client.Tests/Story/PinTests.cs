/*
 * Follows the first pin of mur_quest_story_t1_voltaskden from both ends: when it may be pulled,
 * and what happens around the player afterwards. Both tests set story level 19, travel to the
 * field and start the quest afresh, then complete steps directly instead of playing them. The
 * second one runs through a scene that hides the HUD, and checks that health, HUD and mortality
 * are as they should be once it is over.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Story;

public sealed class PinTests
{
    private const string Benchmark = "mur_quest_story_t1_voltaskden";

    /// <summary>Whoever has just beaten what sat on it may carry nothing that is of use.</summary>
    [Fact]
    public void TheFirstPinComesOutWithAnEmptyBackpackOnceItsKeeperIsBeaten()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(19)).Travel("home_to_field");
        play.Bag.ClearCells();
        var pin = play.All<BuildingController>().Single(static one => one.Building.Description.Id == "mur_construction_geoblocker_t1");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Benchmark, replaceExisting: true)!;
        // Refused while the keeper step is open, so that the use below is known to depend on that
        // step and not on the bag, which is empty both times.
        Assert.False(pin.CheckUse());
        quest.GetSubject($"{Benchmark}_subject_keeper")!.SetComplete();
        play.StandAt(pin).Press(Key.E).Until(() => play.Place.Buildings.Values.Any(static one => one.Description.Id == "mur_building_geoblocker_t1"), 5);
        Assert.Null(play.TopWindow);
    }

    [Fact]
    public void WhoeverFightsBesideTheFirstPinSeesTheSpringComeInPeace()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(19)).Travel("home_to_field");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Benchmark, replaceExisting: true)!;
        var pull = quest.GetSubject($"{Benchmark}_subject_pin")!;
        // Steps are ordered by group, so only those of a lower group than the pin's are completed.
        // The pin's own step stays open for later.
        foreach (var earlier in quest.Subjects.Where(one => one.Description.Group < pull.Description.Group))
            earlier.SetComplete();
        play.PutAt(new Vector3(62, 0, -10)).Pass(1);
        var machine = play.Spawn("mur_avatar_machine_tripod", -3 * Vector3.UnitX).Model;
        // Combat has to have begun before the step is completed, or the test would show nothing
        // about a fight that is cut off.
        play.Until(() => play.World.Player.IsCombatState(), 10);

        // At midnight.
        play.Game.DayNightTimeManager.SetEditMode(0);

        pull.SetComplete();

        // The machine has to die without a blow from the test, and the hidden HUD then marks the
        // start of the scene. Health is read only after that, so what the fight cost before
        // doesn't count.
        play.Until(() => machine.IsDead, 5).Until(() => !play.BattleUi.HudCanvas.Enabled, 20);
        var health = play.Character.Stats.Health.Amount;
        play.Pass(5).Picture("march").Pass(9).Picture("spring");
        Assert.True(play.Battle.SunLightSystem.LightSystem.DirectLightIntensity > 1);
        play.Until(() => play.World.QuestSystem.IsComplete(Benchmark), 15).Pass(1);
        Assert.True(play.Character.Stats.Health.Amount >= health); // A new level adds some.
        Assert.True(play.BattleUi.HudCanvas.Enabled);
        Assert.False(play.Character.Immortal.IsImmortal);
    }
}
