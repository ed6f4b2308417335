/*
 * Plays the arena at its altar: waves that are won, lost, tried again or cut off by a restart, the
 * level it asks for, and its window by key and gamepad. Started travels there and begins the first
 * wave, so its callers have living enemies from the outset. Enemies and CanLeave look at the
 * battle anew at each call. The dealing of spawn points is tested by itself, without a session.
 */
using System.Numerics;
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Challenges;

public sealed class ArenaTests
{
    [Fact]
    public void AWaveIsWonAnotherIsLostAndTheRingOpensOnlyAtTheEnd()
    {
        using var play = Started();
        var challenge = play.Player.CanyonChallengeModel;
        // Keeps the player alive until the second wave, which is to be lost.
        play.Character.Immortal.SetImmortalBehavior(true);
        Assert.Single(Enemies(play));
        play.Until(() => play.Player.Pets.CatchSystem.PredictCatchChance(Enemies(play)[0]) is { Result: CatchResult.FailByCatchImmune }, 2);
        Assert.False(play.Pass(1.5).Picture("arena_wave").All<CanyonChallengeAltarController>().Single().CheckUse());
        Assert.False(CanLeave(play));

        // The first group is dead, yet 4 seconds later the wave is still active, because one more
        // enemy has to come.
        Enemies(play).ForEach(enemy => enemy.Stats.Health.Kill());
        Assert.True(play.Pass(1).Picture("arena_souls").Pass(3).Player.CanyonChallengeModel.IsWaveActive, "a group is still to come");
        play.Until(() => Enemies(play).Count == 1, 5);
        Enemies(play)[0].Stats.Health.Kill();
        play.Until(() => !challenge.IsWaveActive, 4);
        Assert.Equal((1, false), (challenge.WaveNumber, challenge.IsCanceled));
        Assert.NotEmpty(play.Place.ResourceObjects.ToList());

        challenge.NextWave();
        // The player becomes mortal only when enemies are there, so that the blow falls within the
        // wave and loses it.
        play.Until(() => Enemies(play).Count > 0, 1).Character.Immortal.SetImmortalBehavior(false);
        play.Character.Hit(new HitParams { Damage = 100000 });
        play.Pass(3);
        // The lost second wave doesn't count: the number is that of the last wave won.
        Assert.Equal((1, true), (challenge.WaveNumber, challenge.IsCanceled));
        Assert.Empty(Enemies(play));
        // A lost wave leaves the ring shut; FinishChallenge is what opens it.
        Assert.False(CanLeave(play));

        challenge.FinishChallenge();
        Assert.True(CanLeave(play));
    }

    /// <summary>It is grown out of all bounds, and half beaten it puts on another shape.</summary>
    [Fact]
    public void TheChampionOfTheFifthWaveFights()
    {
        using var play = Started();
        // The champion is put beside the enemies of the first wave, so that four waves needn't be
        // won before.
        var champion = play.Spawn(play.References.CanyonChallengeMobWaves["boss_1_2"].AvatarId, new Vector3(0, 0, 7), level: 15).Model;
        // Only a blow by the champion itself counts, not one by the others of the wave.
        play.Until(() => play.Character.LastHit.Attacker == champion, 25).Picture("arena_champion");
        // Takes it below half: of 1000 health, 600 go and 400 stay.
        champion.Hurt((int)(0.6 * champion.Stats.Health.Maximum), play.Character);
        play.Until(() => champion.StatusEffects.GetByEffectSlot("murvel_form") is not null, 12).Picture("arena_champion_form");
    }

    /// <summary>When a lost wave is tried again, its enemies are those of before.</summary>
    [Fact]
    public void EnemiesThatComeBackFightAgain()
    {
        using var play = Started();
        // The enemies are noted before the loss, to be recognized among those of the retried wave.
        var (challenge, enemies) = (play.Player.CanyonChallengeModel, Enemies(play));
        challenge.CancelWave();
        WindowVisit.CloseAll(play.Pass(5));
        challenge.Retry(isVip: false);
        challenge.NextWave();
        play.Until(() => Enemies(play).Intersect(enemies).Any(), 5);

        var hasHitBack = false;
        // Once true it stays so, even if a later hit comes from somebody else.
        play.Character.OnHit += hit => hasHitBack |= hit.Attacker is { } attacker && enemies.Contains(attacker);
        // A single point of damage names the player as attacker and leaves the enemies to strike
        // back.
        enemies.ForEach(enemy => enemy.Hit(new HitParams { Damage = 1, Attacker = play.Character }));
        play.Until(() => hasHitBack, 30);
    }

    [Fact]
    public void AWaveThatARestartInterruptsMayBeTriedAgainForFree()
    {
        using var play = Started();
        play.Restart();
        // The restart may leave the player in the arena or elsewhere; either way the checks are
        // made there.
        if (!play.Player.CanyonChallengeModel.IsPlayerAtLocation)
            play.Travel("field_to_arena");

        Assert.True(play.Player.CanyonChallengeModel is { IsCanceled: true, IsWaveActive: false } lost && lost.IsRetryFree(isVip: false));
        Assert.Empty(Enemies(play));
    }

    [Fact]
    public void WhoeverComesTooEarlyIsToldTheLevel()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        // One level below the 6 that the arena asks for, so the key brings a message and no
        // window.
        play.Player.SetLevel(5);
        play.StandAt(play.Nearest<CanyonChallengeAltarController>()).Press(Key.E).Pass(1).Picture("arena_too_early");
        Assert.True(play.Shows("The arena opens at level 6"));
        Assert.Null(play.TopWindow);
    }

    [Fact]
    public void ABossChargesTheOrbBeforeItsSlam()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        play.StandAt(play.Nearest<CanyonChallengeAltarController>()).Spawn("mur_avatar_boss_2", new Vector3(0, 0, 7), level: 60);
        var orb = play.All<TragetEffectController>().Single();

        // The orb has to light up and go out again, and then no laser may be left over.
        play.Until(() => orb.Activated, 40).Picture("arena_cast").Until(() => !orb.Activated, 5);
        play.Until(() => play.All<LaserEffectController>().Count == 0, 3);
    }

    [Theory]
    [InlineData(new[] { 2, 3 }, new[] { 1, 2, 1 })]
    [InlineData(new[] { 9 }, new[] { 0, 0, 0 })]
    public void SpawnPointsAreDealtFromThoseThatAGroupNames(int[] numbers, int[] expected)
    {
        // Numbers count from 1 and what is drawn from 0. With 2 and 3 the draws give 1 and 2, and
        // then 1 again, since the bag starts over; 9 is beyond the 4 points, and each draw gives
        // 0.
        var (bag, random) = (new SpawnPointBag(), new Stage().Random);

        Assert.Equal(expected, expected.Select(_ => bag.Draw(4, [.. numbers], random)).ToArray());
    }

    /// <summary>What has fallen lies near the altar, and is taken with keys that also open its window.</summary>
    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.F)]
    public void WhoeverGoesOnTakingThingsBeginsNoWave(Key key)
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        var challenge = play.Player.CanyonChallengeModel;
        play.StandAt(play.Nearest<CanyonChallengeAltarController>()).Press(Key.E).Window<CanyonChallengeDialog>();
        play.Pass(0.5).Picture("arena_window");
        for (var press = 0; press < 3; press++)
            play.Press(key).Pass(0.4);
        Assert.Equal((false, false), (challenge.IsWaveActiveOrReserved, challenge.IsChallengeActive(isVip: false)));

        // The presses may have closed the window. It is opened again to show that the altar still
        // begins a wave when asked.
        if (play.TopWindow is not CanyonChallengeDialog)
            play.HoldUntil(Key.E, () => play.TopWindow is CanyonChallengeDialog).Pass(0.4);
        play.Press(Key.Y).Until(() => challenge.IsWaveActive, 5);
    }

    [Fact]
    public void AGamepadBeginsAWaveWithTheRingOnItsButton()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        play.StandAt(play.Nearest<CanyonChallengeAltarController>()).Press(PadButton.West).Pass(0.5).Window<CanyonChallengeDialog>();
        // Goes down at most 4 times and stops as soon as the start button is selected, which South
        // then presses.
        for (var press = 0; press < 4 && play.Stage.Ui.Selected?.Name != "start"; press++)
            play.Press(PadButton.Down).Pass(0.2);
        play.Picture("arena_gamepad").Press(PadButton.South).Until(() => play.Player.CanyonChallengeModel.IsWaveActive, 5);
    }

    /// <summary>Its place is so high that only who stands at its foot can use it.</summary>
    [Fact]
    public void WhoeverWalksUpToTheAltarFromAnySideCanUseIt()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        var altar = play.Nearest<CanyonChallengeAltarController>();
        // Four sides and a slant, each about 1 long, so that the distances below hold for all of
        // them.
        foreach (var side in (Vector3[])[Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitZ, new(0.7f, 0, 0.7f)])
        {
            // At 2.5 the altar is out of reach and at 2.1 within it, so the edge lies between the
            // two.
            play.PutAt(altar.Transform.Position + (2.5f * side)).Pass(0.3);
            Assert.NotSame(altar, play.Targets.UseTarget);
            play.WalkTo(altar.Transform.Position, within: 2.1f).Pass(0.3);
            Assert.Same(altar, play.Targets.UseTarget);
        }
    }

    private static PlaySession Started()
    {
        var play = PlaySession.InMidGame().Travel("field_to_arena");
        play.StandAt(play.Nearest<CanyonChallengeAltarController>()).Picture("arena_idle").Press(Key.E).Window<CanyonChallengeDialog>();
        return play.Click("start").Until(() => Enemies(play).Count > 0, 8);
    }

    /// <summary>
    /// Gives a new list of the living who are active and no pets. Callers may kill while they go
    /// through it, but must ask again to see who came later.
    /// </summary>
    private static List<CharacterModel> Enemies(PlaySession play) =>
    [
        .. play.Battle.Location.Characters.GetValues()
            .Where(enemy => enemy is { IsDead: false, IsPet: false } && play.Battle.CheckCharacterIsActiveInBattle(enemy)),
    ];

    private static bool CanLeave(PlaySession play)
    {
        // The ring changes where one can walk, so the mesh is brought up to date first; else the
        // answer could be that of before. Ending within 4 of the exit counts as getting out.
        play.Battle.NavMeshGridIntegrator.UpdateNavMeshNow();
        var exit = play.Exit("arena_to_field").Transform.Position;
        return play.Game.PathfindingManager.GetAccessiblePointOnNavMesh(play.Character.Position, exit).IsInRangeXZ(exit, 4);
    }
}
