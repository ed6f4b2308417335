/*
 * Checks the catching of creatures, from the chance and the reasons for refusal to the throw and
 * the new pet. Predict asks the catch system for a chance without throwing. Throw goes the whole
 * way: it holds and releases the attack, lets time pass, and hands a ball that reached a target to
 * TryCatch, whose callback delivers the result. Balls are worn as equipment, so the tests count
 * them there.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Tests.Characters;

namespace Murvel.Model.Tests.Pets;

public class CatchTests
{
    private const string Ball = "mur_tools_murdice_1";

    private readonly TestWorld _test = TestWorld.EmptyHanded();

    private CatchSystem Catches => _test.Player.Pets.CatchSystem;
    private CharacterModel Player => _test.Character;

    [Fact]
    public void ACreatureIsWeakenedAndCaught()
    {
        _test.Wear(Ball, 20);
        _test.Wear("mur_weapon_melee_sword_1_common");
        var lizard = _test.Spawn(Arena.Lizard, Vector3.UnitZ);
        var (unhurt, pets) = (Predict(lizard).Chance, _test.Pets.AllPets.Count);
        // Fights in slices of 0.1 seconds, so that the health is checked often and the lizard
        // isn't struck down long before the loop looks again.
        while (lizard.Stats.Health.Percent > 0.4)
            _test.Duel(Player, lizard, maxSeconds: 0.1);
        // Drops what the duel left in the queue before the throws begin.
        Player.Actions.Clear();
        Assert.True(Predict(lizard).Chance > 1.5 * unhurt);

        var throws = 0;
        // Miss merely gets the loop started. The counter goes up after each throw, so the tries
        // recorded for the lizard must equal it: 0 before the first throw, 1 after one failure. A
        // null result throws, or the loop might go on without end.
        for (var result = CatchResult.Miss; result != CatchResult.Success; throws++)
        {
            Assert.Equal(throws, Catches.GetCatchingTries(lizard));
            result = Throw(lizard, heldFor: 0.5) ?? throw new InvalidOperationException("The ball missed.");
        }

        Assert.Equal(20 - throws, Player.Equip.StackAmount(Ball));
        _test.Reload();
        // Skips the pets owned before the fight; Single then fails unless exactly one was added
        // and survived the reload.
        var pet = _test.Pets.AllPets.Skip(pets).Single().CharacterModel;
        Assert.Equal(Arena.Lizard, pet.AvatarId);
        // The pet keeps its wounds and isn't healed by the catch.
        Assert.InRange(pet.Stats.Health.Percent, 0.1, 0.5);
        Assert.True(Catches.CheckTargetExplored(pet));
    }

    [Fact]
    public void UntilTheQuestThatTeachesItHasItsWorkerEveryThrowAtHomeHolds()
    {
        var test = new TestWorld(install: static world => world.Providers.Tutorial = new TutorialOn());
        var lizard = test.Spawn(Arena.Lizard);
        var catches = test.Player.Pets.CatchSystem;
        // Thirty draws tell a certain catch from a likely one: even at a chance of 0.65, all would
        // succeed about twice in a million runs.
        bool AllHold() => Enumerable.Range(0, 30).All(_ => catches.CalculateCatchChance(new CatchContext(lizard, test.Player, 3, 20, Ball, 0)).Result == CatchResult.Success);
        Assert.False(AllHold());

        test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_tutorial_t1_murcatch", replaceExisting: true);
        Assert.True(AllHold());
    }

    /// <summary>
    /// The rows fail by holding for 0.1, by holding for 4, by a distance of 30 and by a wall across
    /// the way at 1, with the target at 2. The ball must still be there, and neither an action nor
    /// the heavy load may linger.
    /// </summary>
    [Theory]
    [InlineData(0.1, 2, false)]
    [InlineData(4, 2, false)]
    [InlineData(0.5, 30, false)]
    [InlineData(0.5, 2, true)]
    public void AThrowThatIsTooShortTooLateTooFarOrBlockedCostsNoBall(double heldFor, float distance, bool wall)
    {
        _test.Wear(Ball);
        if (wall)
            _test.Walls.Add((new Vector2(-9, 1), new Vector2(9, 1)));

        Assert.Null(Throw(_test.Spawn(Arena.Lizard, distance * Vector3.UnitZ), heldFor));
        Assert.Equal((1, true, false), (Player.Equip.StackAmount(Ball), Player.Actions.IsEmpty, Player.States.HeavyLoad.Activated));
    }

    /// <summary>
    /// The last three rows mark the limits for a new player: level 10 passes where 11 fails, and
    /// rank 7 passes where 8 exceeds the power of 28 that Predict assumes. Undefined means that no
    /// reason for refusal was found.
    /// </summary>
    [Theory]
    [InlineData(Arena.Tripod, 1, 1, CatchResult.FailByNoPetSkin)]
    [InlineData(Arena.Lizard, 11, 1, CatchResult.FailByLowPlayerLevel)]
    [InlineData(Arena.Lizard, 10, 8, CatchResult.FailByCatchPower)]
    [InlineData(Arena.Lizard, 10, 7, CatchResult.Undefined)]
    public void AHopelessCatchSaysWhy(string avatar, int level, int rank, CatchResult result) =>
        Assert.Equal(result, Predict(_test.Spawn(avatar, level: level, rank: rank)).Result);

    /// <summary>
    /// A power of 10 just meets the required 10. Health 0.3 then gives half the chance of health 0,
    /// 0.325 against 0.65, and a surplus of 10 raises it to 0.5125. Even a power of 1000 stops at
    /// 0.95.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 0.018417)]
    [InlineData(0.3, 10, 0.325)]
    [InlineData(0, 10, 0.65)]
    [InlineData(0.3, 20, 0.5125)]
    [InlineData(0, 1000, 0.95)]
    public void TheChanceGrowsWithWoundsAndSurplusPower(float health, int power, double chance) =>
        Assert.Equal(chance, CatchFormulas.CalculateBaseChance(health, 0, power, 10, _test.References.CatchSystem), 1e-5);

    [Theory]
    [InlineData(1, 10, 1)]
    [InlineData(2, 30, 4)]
    [InlineData(3, 55, 7)]
    [InlineData(4, 80, 11)]
    public void EachTiersBallHoldsTheCommonMurvelsOfItsValleys(int tier, int level, int rank)
    {
        _test.SetStoryLevel(30);
        _test.Player.SetLevel(level);
        var deer = _test.Spawn("mur_avatar_murvel_67_deer_1", level: level, rank: rank);
        // The power comes from the tier's own ball, so a change to the weapon data can move the
        // chances out of the ranges below.
        var ball = (CatchBallWeaponAttackActionDescription)_test.References.Weapons[$"mur_tools_murdice_{tier}"].AttackActionDescription;

        // No page of the Log up to here brings notes on it.
        Assert.False(Catches.CheckTargetExplored(deer));

        // Whoever doesn't weaken it needs a lot of luck. Else the first of a kind seldom breaks free.
        Assert.InRange(Predict(deer, ball.CatchPower).Chance, 0.05, 0.25);
        deer.Stats.Health.Set(deer.Stats.Health.Maximum / 4);
        Assert.InRange(Predict(deer, ball.CatchPower).Chance, 0.8, 0.95);

        // A known kind knows the dice, too, but not so well that it mostly breaks free.
        _test.Player.Codex.Pets.EnsureExplored(_test.References.CodexBook.CodexPets[deer.AvatarDescription.PetSkin!]);
        Assert.True(Catches.CheckTargetExplored(deer));
        Assert.InRange(Predict(deer, ball.CatchPower).Chance, 0.45, 0.7);
    }

    [Fact]
    public void ACancelledCatchLetsItsTargetGo()
    {
        var lizard = _test.Spawn(Arena.Lizard);
        var before = lizard.Snapshot();
        // The callback fails the test if it is ever called, which is why time runs on for 10
        // seconds after the cancellation. The snapshot then shows that stasis and immortality were
        // taken back.
        Catches.TryCatch(Context(lizard, 20), (_, _) => Assert.Fail("A cancelled catch doesn't finish."), out _);
        Assert.True(lizard is { States.Stasis.Activated: true, Immortal.IsImmortal: true });

        Catches.CancelCatching();
        _test.Advance(10);

        Assert.Equal((before, false), (lizard.Snapshot(), Catches.IsCatchProcessing));
    }

    /// <summary>
    /// Percentages are cut, not rounded: 0.257 is shown as 25%. Below one percent a decimal is
    /// kept, so that a small chance doesn't read as 0%.
    /// </summary>
    [Theory]
    [InlineData(0.005f, "0.5%")]
    [InlineData(0.257f, "25%")]
    public void AChanceIsShownInPercent(float chance, string text) => Assert.Equal(text, CatchSystem.FormatCatchChance(chance));

    private CatchContext Context(CharacterModel target, float power) => new(target, _test.Player, 3, power, Ball, 0);
    private CatchChance Predict(CharacterModel target, float power = 28) => Catches.PredictCatchChance(Context(target, power));

    /// <summary>Throws as the player does, and hands a ball that arrives to the catch system as the scene would.</summary>
    private CatchResult? Throw(CharacterModel target, double heldFor)
    {
        // Stays null when no ball arrives or no result comes in time, which the tests read as a
        // throw without a catch.
        CatchResult? outcome = null;
        // The attack must be pressed before the action is made and stay so for heldFor seconds,
        // since letting go is what ends the aiming.
        Player.States.AttackPressed.Activate();
        var action = Player.ThrowCatchBallTargetAction(target)!;
        // Subscribed before time advances, because the launch happens during Advance.
        action.OnArrowLaunched += ball =>
        {
            // A ball that hit nothing has no target and must not start a catch.
            if (ball.TargetModel is { } reached)
                Catches.TryCatch(
                    action.CreateCatchContext(reached, Catches.GetCatchingTries(reached)), (result, _) => outcome = result, out _);
        };

        _test.Advance(heldFor);
        Player.States.AttackPressed.Deactivate();
        // Leaves time for both the flight and the catch, as the outcome is set by the callback
        // within these 5 seconds.
        _test.Advance(5);
        return outcome;
    }
}
