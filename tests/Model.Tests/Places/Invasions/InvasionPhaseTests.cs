/*
 * Drives one player's invasion cycle through its phases: fury gathers up to a cap, preparation
 * counts down, the attack runs, and its results are closed. xUnit makes a new instance for each
 * test, so the world is never shared between them; the constructor raises it to story level 50,
 * past the tier in which fury stays at zero. Countdowns are reached by moving the test clock.
 */
using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Places;

public class InvasionPhaseTests
{
    private readonly TestWorld _test = new();

    public InvasionPhaseTests() => _test.SetStoryLevel(50);

    private InvasionModel Invasion => _test.Player.Invasion;

    [Fact]
    public void NoFuryIsGatheredInTheFirstTier()
    {
        // Needs its own world, since the shared one is already at level 50; 19 is the last level
        // before the bands begin at 20.
        var test = new TestWorld();
        test.SetStoryLevel(19);
        test.Player.Invasion.AddFury(1000);
        Assert.Equal(0, test.Player.Invasion.CurrentFury);
    }

    [Fact]
    public void FullFuryWaitsForThePlayerToComeHome()
    {
        var routes = _test.References.NavigationMapRoutes;
        _test.Player.NavigationMap.ChangeLocation(routes["home_to_field"]);
        // The gain is cut to the cap. Away from home, a full gauge only marks readiness.
        Invasion.AddFury(1000);
        Assert.Equal(Invasion.Description.TutorialMaxFury, Invasion.CurrentFury);
        Assert.True(Invasion is { IsReadyForPreparation: true, IsPreparation: false });

        _test.Player.NavigationMap.ChangeLocation(routes["field_to_home"]);
        Invasion.TryStartPreparation();
        // One second short of the countdown, so the attack must not start yet.
        _test.Clock.Now += Invasion.Description.PreparationDuration - 1;
        Invasion.TryStartAttackByTime();
        Assert.True(Invasion.CheckProcessing() && !Invasion.IsUnderAttack);

        // The countdown isn't saved: it starts again.
        _test.Reload(secondsAway: 100);
        Invasion.TryStartPreparation();
        Assert.False(Invasion.CanStartAttack(skipTimer: false));
        _test.Clock.Now += Invasion.Description.PreparationDuration;
        Invasion.TryStartAttackByTime();
        Assert.True(Invasion is { IsUnderAttack: true, IsPreparation: false, AttemptsCount: 1 });
    }

    [Fact]
    public void EachLostAttackMakesTheNextEasier()
    {
        List<int> difficulties = [];
        foreach (var isLost in new[] { false, true, true, true, true, false, false })
        {
            // The difficulty is read before the attack ends, so each flag shows in the next entry:
            // a loss lowers 4 to 3, 2, 1 and then stays at 1, and an attack not lost brings back
            // 4.
            Invasion.TutorialSetMaxFury();
            Invasion.TrySkipPreparationAndStartAttack();
            difficulties.Add(Invasion.GetCurrentDifficulty().Difficulty);
            Invasion.TryEndAttack(isLost);
            Invasion.TryEndInvasionResults();
        }

        Assert.Equal([0, 4, 3, 2, 1, 1, 4], difficulties);
    }

    [Fact]
    public void DestroyingACursedNexusCalmsTheCompany()
    {
        Invasion.AddFury(Invasion.GetMaxFury() - 1);
        _test.Location.CursedNexus.AmountChanged(10, 0, 200, Vector3.Zero);
        Assert.Equal(0, Invasion.CurrentFury);
    }

    [Fact]
    public void EveryStoryLevelFromTheSecondTierOnHasItsBand()
    {
        var bands = Invasion.Description.Difficulties.Values;
        // Assert.Single fails on a gap as well as on an overlap, because both ends of a band are
        // inclusive.
        for (var level = 20; level <= 80; level++)
            Assert.NotEmpty(Assert.Single(bands, band => band.MinBpLevel <= level && level <= band.MaxBpLevel).Attackers);
    }
}
