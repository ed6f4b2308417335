/*
 * Plays meetings with the first boss and checks when it attacks, heals, is shielded and calls
 * helpers. Some tests spawn it in the open, others travel to the field where it already stands and
 * has an entrance. They push the fight along with Hurt and PutAt and wait with play.Until for a
 * state to come about; where no assertion follows, the wait itself is the check. Agro shows
 * whether the boss is fighting, Immortal its shield and Immune the entrance.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

public class BossTests
{
    [Fact]
    public void ABossWarnsABeginnerAndWaitsForTheirFirstBlow()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var boss = play.Spawn("mur_avatar_boss_1", new Vector3(9, 0, 0), level: 18).Model;
        var (health, bar) = (play.Character.Stats.Health, play.Hud.EnemyHealthBarsController.BossHealthController);
        play.Until(() => bar.Character == boss, 3).Pass(0.8).Picture("boss-warns-from-afar").Pass(8);
        // The player has stood near for almost nine seconds of play by now, unhurt and without the
        // boss having turned on them.
        Assert.Equal((health.Maximum, false), (health.Amount, boss.States.Agro.Activated));

        boss.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        play.Until(() => play.Hud.NotifyHud.ShownMessages.Contains("boss_warns".ToLocalized()), 2).Pass(0.3).Picture("boss-warns-again");
        play.Until(() => health.Amount < health.Maximum, 12);
    }

    [Fact]
    public void ABossWhoseFoeHasFallenHealsOnlyWhenThePlayerHasGone()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var boss = play.Spawn("mur_avatar_boss_1", new Vector3(9, 0, 0), level: 18).Model;
        var friend = play.SpawnStill(HudMoves.Lizard, new Vector3(6, 0, 0), level: 18).Model;
        var health = boss.Stats.Health;
        // The blow is dealt in the friend's name, so the player has no part in this fight.
        boss.Hurt(health.Maximum / 3, friend);
        play.Until(() => boss.States.Agro.Activated, 3);
        play.Battle.Location.RemoveLocationObject(friend);
        play.Until(() => !boss.States.Agro.Activated, 10).Pass(8);
        // A third of the health was taken, which leaves about 0.67. Anything up to 0.7 shows that
        // eight seconds near the player brought no real healing.
        Assert.InRange(health.Percent, 0.5, 0.7);

        // The offset puts the player about 27.9 units away (the root of 26² + 10²), beyond the 20
        // that the next line checks.
        play.PutAt(boss.Position + new Vector3(-26, 0, 10));
        Assert.False(play.Character.Position.IsInRange(boss.Position, 20));
        play.Until(() => health.Percent == 1, 15);
    }

    [Fact]
    public void ABossWhoseFoeHasFallenTurnsOnThePlayerWhoFightsOn()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var boss = play.Spawn("mur_avatar_boss_1", new Vector3(7, 0, 0), level: 3).Model;
        var friend = play.SpawnStill(HudMoves.Lizard, new Vector3(5, 0, 0), level: 18).Model;
        boss.Hurt(1, friend);
        play.Until(() => boss.States.Agro.Activated, 3).Pass(1);
        // Has to come before the friend is removed: the boss must already have been struck by the
        // player when its first foe vanishes.
        boss.Hurt(1, play.Character);
        play.Battle.Location.RemoveLocationObject(friend);

        // Looks thirty times at intervals of 0.1, so that even a short lapse of Agro shows. The
        // player's death ends the demand, as there is nobody left to turn on.
        for (var i = 0; i < 30; i++)
            Assert.True(play.Pass(0.1).Character.IsDead || boss.States.Agro.Activated);
    }

    [Fact]
    public void TheFirstKeeperRisesBeforeThePlayerOnceAndNobodyIsHurtMeanwhile()
    {
        var ring = new Vector3(-42, 0, -48);
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(12)).Travel("home_to_field");
        var (hud, health) = (play.BattleUi.HudCanvas, play.Character.Stats.Health);
        // The HUD is switched off during the entrance, so its state tells when that begins and
        // ends.
        play.PutAt(ring).Until(() => !hud.Enabled, 15);
        var keeper = play.Place.Characters.GetValues().Single(static one => one.AvatarId == "mur_avatar_boss_1");
        play.Pass(4).Picture("keeper-rises").Until(() => hud.Enabled, 5);
        Assert.Equal(health.Maximum, health.Amount);
        play.Until(() => keeper.States.Agro.Activated, 3);
        Assert.False(play.Character.Immortal.IsImmortal || keeper.Immune.IsImmune);

        // Steps back by about 11 units, waits until the keeper has calmed down and then returns to
        // the same spot.
        play.PutAt(new Vector3(-34, 0, -40)).Until(() => !keeper.States.Agro.Activated, 10).Pass(8).PutAt(ring);
        // Ends at whichever comes first, the fight or a second entrance. The assertion below then
        // accepts only the fight.
        play.Until(() => keeper.States.Agro.Activated || !hud.Enabled, 15);
        Assert.True(hud.Enabled);
    }

    [Fact]
    public void ATeleportThatIsBeingPreparedDoesNotTakeThePlayerOutOfTheFirstKeepersEntrance()
    {
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(12)).Travel("home_to_field");
        var (field, keeper) = (play.Battle, play.Place.Characters.GetValues().Single(static one => one.AvatarId == "mur_avatar_boss_1"));
        // While the backpack is open the entrance doesn't begin, even on the keeper's own ground.
        play.OpenBackpack().PutAt(new Vector3(-42, 0, -48)).Pass(3);
        Assert.False(keeper.Immune.IsImmune);

        play.Game.DialogsManager.CloseAllDialogs();
        play.Player.NavigationMap.SetTeleportationMode(mode: true, action: true);
        play.Player.NavigationMap.StartPlayerTeleportation(play.References.NavigationMapRoutes["home_teleport"]);
        // The entrance has to begin while the teleport is still being prepared, hence the limit.
        // The pass of 4 then leads to a moment when the player must still be on the field.
        play.Until(() => keeper.Immune.IsImmune, play.References.Teleport.PreparingDuration).Pass(4);
        Assert.True(field.IsPlaying && keeper.Immune.IsImmune);
        play.Until(() => !keeper.Immune.IsImmune, 5).Pass(0.2);
        Assert.False(play.Character.Immortal.IsImmortal || play.Character.Immune.IsImmune);
    }

    [Fact]
    public void TheFirstKeepersHelpersFightAndAreGoneWhenThePlayerReturnsAfterAFall()
    {
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(12)).Travel("home_to_field");
        play.PutAt(new Vector3(-42, 0, -48));
        var field = play.Place.Characters;
        // A snapshot from before the fight: tripods that belong to the field anyway are in it and
        // so don't count as helpers.
        var there = field.GetValues().ToHashSet();
        var keeper = there.Single(static one => one.AvatarId == "mur_avatar_boss_1");
        play.Until(() => keeper.States.Agro.Activated, 25);
        // Takes 55 percent, enough to bring the keeper below half, after which the helpers come.
        keeper.Hurt((int)(0.55 * keeper.Stats.Health.Maximum), play.Character);
        play.Until(() => Helpers().Any(one => play.Character.Statistics.RelationStatisticTo(one) is { HitCount: > 0 }), 25);

        play.Character.Stats.Health.Kill();
        play.Pass(3).UntilArrived(static it => it.Click(it.BattleUi.DeathScreenController.Container.ReviveButton));
        // The ids are gathered before travelling, so that they can be looked for among the
        // characters of the field as it is after the return.
        var helpers = Helpers().Select(static one => one.InstanceId).ToList();
        play.Travel("home_to_field");
        Assert.Empty(play.Place.Characters.GetValues().Select(static one => one.InstanceId).Intersect(helpers));

        IEnumerable<CharacterModel> Helpers() =>
            field.GetValues().Where(one => one.AvatarId == "mur_avatar_machine_tripod" && !there.Contains(one));
    }

    [Fact]
    public void TheFirstKeepersShieldIsGoneWhenTheFightIsBrokenOff()
    {
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(12)).InTheOpen();
        var keeper = play.Spawn("mur_avatar_boss_1", new Vector3(6, 0, 0), level: 16).Model;
        keeper.Hurt((int)(0.55 * keeper.Stats.Health.Maximum), play.Character);
        // Waits for the shield first, as its absence later would otherwise prove nothing, and then
        // moves the player far enough away to break off the fight.
        play.Until(() => keeper.Immortal.IsImmortal, 12).Pass(1).PutAt(keeper.Position + new Vector3(-26, 0, 10));
        play.Until(() => !keeper.States.Agro.Activated, 5).Until(() => !keeper.Immortal.IsImmortal, 2);
    }

    [Fact]
    public void TheFirstKeeperIsWeakerAndAloneForWhoeverHasBeatenItBeforeTheyWereSent()
    {
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(12)).InTheOpen();
        var keeper = play.Spawn("mur_avatar_boss_1", new Vector3(6, 0, 0), level: 16).Model;
        play.Pass(1);
        // Kept from the first keeper before it is killed, as a measure for the second one.
        var health = (double)keeper.Stats.Health.Maximum;
        keeper.Stats.Health.Kill();

        play.World.Conversations.FinishConversation("keeper_fell");
        keeper = play.Spawn("mur_avatar_boss_1", new Vector3(6, 0, 0), level: 16).Model;
        play.Pass(1);
        // With 1000 health the first time, the keeper must now have between 300 and 600.
        Assert.InRange(keeper.Stats.Health.Maximum / health, 0.3, 0.6);
        keeper.Hurt((int)(0.55 * keeper.Stats.Health.Maximum), play.Character);
        // Waits for a blow by the keeper itself, so that the missing shield is judged in the
        // middle of a fight.
        play.Until(() => play.Character.LastHit.Attacker == keeper, 15);
        Assert.False(keeper.Immortal.IsImmortal);
    }

    [Fact]
    public void TheFirstKeeperHasAShieldUntilItsHelpersHaveFallen()
    {
        using var play = PlaySession.AtHome(static test => test.Player.SetLevel(12)).InTheOpen();
        var keeper = play.Spawn("mur_avatar_boss_1", new Vector3(6, 0, 0), level: 16).Model;
        keeper.Hurt((int)(0.55 * keeper.Stats.Health.Maximum), play.Character);
        play.Until(() => keeper.Immortal.IsImmortal, 12).Pass(0.5).Picture("keeper-shield");
        // The shield is checked before each of the three helpers falls, so it may not end with the
        // first or second.
        for (var fallen = 0; fallen < 3; fallen++)
        {
            play.Until(() => Helpers().Any(), 6);
            Assert.True(keeper.Immortal.IsImmortal);
            var helper = Helpers().First();
            helper.Hurt(helper.Stats.Health.Maximum, play.Character);
        }

        play.Until(() => !keeper.Immortal.IsImmortal, 2);

        // Evaluated anew at each call, and the dead are left out, so First yields a helper that
        // still stands.
        IEnumerable<CharacterModel> Helpers() =>
            play.Place.Characters.GetValues().Where(static one => one is { AvatarId: "mur_avatar_machine_tripod", IsDead: false });
    }
}
