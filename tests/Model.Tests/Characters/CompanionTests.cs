/*
 * Checks what a character does through its smaller models: taming, speech, temperature, movement,
 * the action queue, view events and perk texts. xUnit builds the class anew for each case, so each
 * test starts with its own arena in `_test` and acts on that arena's character. Time passes only
 * when a test moves it, by `Advance` or by setting the clock, so the exact seconds in the
 * assertions hold. Several tests collect callbacks in a list and compare the whole list, which
 * pins the order and the number of events.
 */
using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Model.Tests.Characters;

/// <summary>The small models that a character owns.</summary>
public class CompanionTests
{
    private readonly TestWorld _test = Arena.Create();

    private CharacterModel Player => _test.Character;

    [Fact]
    public void TamingIsPaidInWisdomAndTheCheapestGoFirstWhenItFalls()
    {
        // The three levels differ so that the order of leaving shows. When wisdom falls by 5, both
        // creatures of level 1 go and the dearer one of level 2 stays.
        var (first, dear, second) = (_test.Dummy(level: 1), _test.Dummy(level: 2), _test.Dummy(level: 1));
        Assert.All([first, dear, second], creature => Assert.True(Player.Taming.AddDefender(creature)));
        Assert.False(Player.Taming.AddDefender(_test.Dummy()));
        Assert.Equal(Attitude.Friendly, Player.GetRelationTo(first).Attitude);

        Player.Stats.Wisdom.SetIncrementFromCheats(-5);
        Assert.Equal([dear], Player.Taming.Defenders);
        Assert.Equal(("machine", false), (first.BehaviourRelation.Id, first.Taming.IsDefender));

        // The defender grows after it was tamed. Letting it go must free what it took up, no more
        // and no less, so the remaining amount ends at 5 whatever its level is by then.
        dear.SetLevel(30);
        Player.Taming.RemoveDefender(dear);
        Assert.Equal(5, Player.Taming.RemainingMobRelationAmount);
    }

    [Fact]
    public void SpeechGoesByPriorityWithoutRepeatsOrInterruptions()
    {
        var speech = Player.SpeechModel;
        void Say(string text, NotifyHudPriority priority) => speech.Say(text, NotifyHudType.Good, priority, duration: 3, isLocalized: true);

        Say("a", NotifyHudPriority.Normal);
        Say("b", NotifyHudPriority.Great);
        Say("c", NotifyHudPriority.Great);
        Say("a", NotifyHudPriority.Great);
        // The fourth pop finds nothing and its null joins as an empty string, hence the space at
        // the end. "a" was said twice but comes out once, after both lines of Great priority.
        Assert.Equal("b c a ", string.Join(' ', Enumerable.Range(0, 4).Select(_ => speech.PopNextItem()?.Text)));

        // The lines popped above last 3 seconds. After 2 of them a new line is dropped, not kept
        // for later, even at Great priority. At exactly 3 the character is free again, and a Low
        // one gets through.
        _test.Clock.Now += 2;
        Say("too soon", NotifyHudPriority.Great);
        _test.Clock.Now += 1;
        Say("in time", NotifyHudPriority.Low);
        Assert.Equal("in time", speech.PopNextItem()?.Text);
    }

    [Fact]
    public void ColdSlowsOnlyAHungryCharacter()
    {
        var speed = Player.Stats.MoveSpeed.Amount;
        // Stealth has to be on before the cold comes, since the test shows that freezing ends it.
        Player.States.Stealth.Activate();
        Player.Temperature.SetLocation(-10);
        Assert.Equal((true, false), (Player.Temperature.IsFreezing, Player.States.Stealth.Activated));
        Assert.Equal(speed * 0.8, Player.Stats.MoveSpeed.Amount, 1e-5);

        // Meat stops the freezing but not the cold, and the full speed is back without a tick.
        // Only the broth below takes away the cold itself.
        Player.Digestion.OnFoodConsumed(_test.Item("mur_consumable_secondary_meat_1"));
        Assert.Equal((true, false, speed), (Player.Temperature.IsCold, Player.Temperature.IsFreezing, Player.Stats.MoveSpeed.Amount));

        Player.Digestion.OnFoodConsumed(_test.Item("mur_consumable_secondary_broth_4"));
        _test.Advance(1);
        Assert.False(Player.Temperature.IsCold);
    }

    [Fact]
    public void AMoveEitherCompletesOrRollsBack()
    {
        var (movement, events, target) = (Player.Movement, new List<string>(), _test.Dummy());
        movement.SetDestination(Vector3.One, 1, 0, () => events.Add("first done"), () => events.Add("first dropped"));
        // A second destination replaces the first at once, and the first one's dropped callback
        // runs.
        movement.SetDestination(target, 0.5f, Vector3.Zero, 1, () => events.Add("second done"), () => events.Add("second dropped"));
        // The target moves after the destination was set, so a position copied at that time would
        // fail the next assertion.
        target.SyncPosition(new Vector3(7, 0, 7));
        Assert.Equal((target.Position, 2.25f), (movement.Destination?.GetPosition(), movement.DesiredSpeed?.GetSpeed()));

        movement.CallCompleted();
        // Completing has already used up the second pair of callbacks, so this reset must not
        // report "second dropped" as well.
        movement.Reset();

        Assert.Equal(["first dropped", "second done"], events);
        Assert.False(movement.IsLockAsAction);
    }

    /// <summary>
    /// Yaw runs from 0 at +Z through 90 at +X and stays positive, so -X is 270 and not -90. The
    /// last row aims at the player's own spot, which has no direction, and expects 90.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(-1, 0, 270)]
    [InlineData(-1, -1, 225)]
    [InlineData(0, 0, 90)]
    public void ACharacterFacesAPoint(float x, float z, float yaw)
    {
        Player.SetDirectionTo(new Vector3(x, 0, z));
        Assert.Equal(yaw, Player.Rotation.Y, 0.001);
    }

    [Fact]
    public void OnlyTheFrontActionRunsAndMovesTheQueueOn()
    {
        var events = new List<string>();
        Player.Actions.Changed += (_, action) => events.Add($"front {action.Type}");
        Player.Actions.Removed += (_, action) => events.Add($"removed {action.Type}");
        Player.DelayAction(0.5f);
        var progress = Player.ActionProgressAction(1, null);
        Player.Enqueue(new EmotionAction(Player, "wave", 0, _test.World)).Cleared += _ => events.Add("cleared");

        // The delay takes the first 0.5 s, which leaves the progress 0.75 s of the 1 s it needs.
        // Were both to run side by side, it would be done by now.
        _test.Advance(1.25, step: 0.25);
        Assert.False(progress.IsSuccess);
        _test.Advance(10, step: 0.25);
        Player.Actions.Clear();

        Assert.True(progress.IsSuccess);
        // A new front is announced before the old one's removal. The emotion ends through `Clear`,
        // so it reports "cleared" and no removal, and the empty queue then shows idle.
        Assert.Equal(
            ["front delay", "front action_progress", "removed delay", "front emotion", "removed action_progress", "cleared", "front idle"],
            events);
    }

    [Fact]
    public void AViewHearsItsFamilyOfEventsWhileItIsRegistered()
    {
        var (dummy, bar) = (_test.Dummy(), new HealthBar());
        dummy.EventDispatcher.Register(bar);
        dummy.Stats.Health.SetMaximumDefault(2000);
        dummy.Stats.Health.Kill();
        dummy.EventDispatcher.Unregister(bar);
        // Would be heard as well if the bar were still registered.
        dummy.Revive();

        Assert.Equal(["health", "health", "state"], bar.Heard);
    }

    /// <summary>
    /// The whole text is compared, so a change to the numbers of one of these perks needs a change
    /// to its row here.
    /// </summary>
    [Theory]
    [InlineData("perk_attack_common", "Deals 8% more damage.")]
    [InlineData("perk_damage_to_healthy_common", "Deals 16% more damage to enemies with at least 70% health.")]
    [InlineData("perk_stacking_damage_rare", "Each hit adds 7% damage for 6 s, up to 35%.")]
    [InlineData("perk_damage_reflection_common", "25% chance to throw back 20% of a hit.")]
    public void APerkDescribesItselfWithItsNumbers(string id, string text) =>
        Assert.Equal(text, _test.References.Perks[id].GetFormattedDescription(_test.World));

    [Fact]
    public void ACrowdThatIdlesAllocatesNothing()
    {
        // Long slowdowns and a meal give every tick running effects to go through. The second that
        // passes before the measurement keeps first-time work out of it.
        for (var i = 0; i < 100; i++)
            _test.Dummy().Apply("slowdown", 1000, effect => effect.Modifier = 0.5f);
        Player.Digestion.OnFoodConsumed(_test.Item("mur_consumable_secondary_meat_1"));
        _test.Advance(1);

        Assert.Equal(0, Garbage.Of(() =>
        {
            _test.TickCharacters(1 / 30.0);
            Player.Digestion.Update();
        }));
    }

    /// <summary>
    /// Writes down each call in the order it comes, so that a test can compare both count and
    /// order.
    /// </summary>
    private sealed class HealthBar : ICharacterEventSpecHealthBar
    {
        public List<string> Heard { get; } = [];

        public void ReceiveUpdateHealth() => Heard.Add("health");
        public void ReceiveUpdateState() => Heard.Add("state");
    }
}
