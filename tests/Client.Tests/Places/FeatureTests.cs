/*
 * Checks rules that show only in a running scene: a hunter who comes after a long stay, walls that
 * stop attacks, interface locks, the line to a task, healing by ticket, chests out of reach and
 * memory used on a walk. The tests share nothing but the way they work: start a session, bring
 * about a situation, let time pass and read the model, the physics or the interface. Where effects
 * overlap, a measurement without the one in question comes first.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Places;

/// <summary>What the scene does for the rules in the background.</summary>
public class FeatureTests
{
    [Fact]
    public void AHunterComesForWhoStaysLong()
    {
        // In the forest some machines never come.
        using var play = PlaySession.InMidGame();
        var bot = play.Travel("forest_to_foothill").Battle.Location.AggressiveBot!;
        // Stops 5 short of the interval, so that the spawn falls into the wait of up to 8 below.
        play.Skip(bot.Description.SpawnInterval - 5);
        // Brought up to date before it is read; otherwise growth from the skipped time could be
        // added later and hide the drop that the test waits for.
        bot.ActualizeBudget();
        var budget = bot.Budget;

        play.Until(() => bot.Budget < budget, 8);

        // A smaller budget alone does not show that anyone came; a character created within the
        // last second does.
        Assert.Contains(play.Battle.Characters.Keys, other => other.TsCreate > play.Game.TsNow.Now - 1);
    }

    [Fact]
    public void ACaveWallStopsAnAttackAndABoulderDoesNot()
    {
        using var play = PlaySession.AtHome();
        var from = play.Character.Position;
        play.Battle.LocationController.CreateLocationDecorObject("wall_cave", from + 4 * Vector3.UnitX, Quaternion.Identity);
        play.Battle.LocationController.CreateLocationDecorObject("prop_boulder", from - 4 * Vector3.UnitX, Quaternion.Identity);
        play.Frames(3);

        // The wall at 4 lies between the point at 8 and the character. The hit has to be 2 to 4
        // away from the character, so no farther than the wall's own position.
        Assert.True(PhysicsHelper.CheckWalls(from + 8 * Vector3.UnitX, from, out var wall, play.World));
        Assert.InRange(wall.X - from.X, 2, 4);
        Assert.False(PhysicsHelper.CheckWalls(from - 8 * Vector3.UnitX, from, out _, play.World));
    }

    [Fact]
    public void TheHudComesBackWithTheLastLockAndStaysDeafUntilThen()
    {
        using var play = PlaySession.AtHome();
        var (ui, start) = (play.Battle.BattleUiController, play.Character.Position);
        // Both locks have the same name on purpose: they must count as two, so releasing one
        // leaves the other in force.
        UiLock first = new("same"), second = new("same");
        ui.LockUi(first);
        ui.LockUi(second);

        ui.UnlockUi(first);
        // The second lock still holds, so even asking outright for an interface that reacts must
        // change nothing yet.
        ui.SetInteractible(true);
        Assert.Equal(start, play.Hold(Key.S, 0.5).Character.Position);

        ui.UnlockUi(second);
        Assert.NotEqual(start, play.Hold(Key.S, 0.5).Character.Position);
    }

    [Fact]
    public void ALineLeadsToWhatTheTaskNeeds()
    {
        using var play = new PlaySession(new() { Tutorial = true });
        var talk = play.BattleUi.ConversationController;
        play.Until(() => talk.IsActive);
        // Goes through the talk line by line; the limit of 40 keeps a talk that does not end from
        // hanging the test.
        for (var line = 0; line < 40 && talk.IsActive; line++)
            play.Press(Key.Enter).Pass(0.7);

        // First to something that lies about; once it is picked up, Mrs Fairly wants a word.
        var task = play.Battle.PlayerController.PinnedTaskBehaviour!;
        play.Until(() => IsPointing(play), 4);
        // Kept now, because Followed changes to a person once the thing is picked up; its type is
        // checked at the end.
        var find = task.Followed[0];
        // Presses rest for a moment after the talk.
        play.StandAt(find).Pass(1.5).Hold(Key.E, 0.5)
            .Until(() => IsPointing(play) && task.Followed[0] is GameCharacterController, 10).Picture("task_line");
        Assert.IsAssignableFrom<LocationResourceController>(find);

        static bool IsPointing(PlaySession play) => play.BattleUi.TutorialUi.Compass.IsShown;
    }

    [Fact]
    public void ATicketHealsAtHomeForAsLongAsItHoldsAndLetsTonicsWork()
    {
        using var play = PlaySession.AtHome();
        var health = play.Character.Stats.Health;
        // The nexus heals, too.
        var without = HealedIn(30);
        play.Player.Vips.Global.Time!.SetEndTs(play.Game.TsNow.Now + 3600);
        play.Until(() => play.Player.Vips.Global.IsActive, 5);
        // Subtracting the first measurement leaves the ticket's share: 10 without and 22 with it
        // give 12, which is in the range.
        Assert.InRange(HealedIn(30) - without, 7, 17);

        play.Character.HealRegen(50, 2);
        // The tonic accounts for 50, and up to 10 may come from the other sources in these 3
        // seconds. It starts before HealedIn sets health back to 20, so only what it heals
        // afterwards counts.
        Assert.InRange(HealedIn(3), 50, 60);

        // Health starts from the same 20 in each measurement, so the results can be compared and
        // subtracted.
        int HealedIn(double seconds)
        {
            health.Set(20);
            play.Pass(seconds);
            return health.Amount - 20;
        }
    }

    [Fact]
    public void OfAllChestsTheOnesBeyondTheWaterAreNotPointedAt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(10)).Travel("home_to_field");
        play.Character.Immortal.SetImmortalBehavior(true);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_luggage", replaceExisting: true)!;
        // The id alone may fit several chests, so the place, to within 5 units, decides. Single
        // throws if none or more than one is left.
        var islet = play.All<LocationChestController>().Single(static chest =>
            chest.UseTargetId == "mur_loot_object_chest_survey_1" && Vector3.Distance(chest.GetOrigin().Position, new Vector3(38, 0, -46)) < 5);
        var ways = new PinnedTaskTargets(play.Battle);
        play.PutAt(islet.GetOrigin().Position + new Vector3(18, 0, 21)).World.BattlepassSystem.PinnedTask
            .Pin(quest, quest.GetSubject("mur_quest_story_t1_luggage_subject_camp")!);
        play.Pass(3);

        Assert.False(ways.IsReachable(islet));
        // Assert.Single returns the element it finds, so this checks both that just one target is
        // followed and that it can be reached.
        Assert.True(ways.IsReachable(Assert.Single(play.Battle.PlayerController.PinnedTaskBehaviour!.Followed)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MostFramesOfAWalkAllocateNothing(bool hasBase)
    {
        using var play = hasBase ? PlaySession.InMidGame() : PlaySession.AtHome();
        var start = play.Pass(4).Character.Position;
        List<long> frames = new(200);
        for (var lap = 0; lap < 2; lap++)
        {
            // Drops the figures of the first lap. That lap only serves to get one-off allocations
            // along the way done, and the second one is judged.
            frames.Clear();
            // Both laps start from the same place, so they cover the same ground. The 0.3 lets the
            // walk get going before frames are counted.
            play.PutAt(start).Down(Key.S).Pass(0.3);
            for (var frame = 0; frame < 90; frame++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                // The stage is advanced directly, so that nothing but the frame itself lies
                // between the two readings.
                play.Stage.Frame(PlaySession.FrameTime);
                frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            }

            play.Up(Key.S);
        }

        // What happens does: the sound of a step, a new target, a finished craft. Anything that allocates at every tick fails this.
        Assert.True(frames.Count(bytes => bytes > 0) < frames.Count / 2, string.Join(' ', frames));
    }
}
