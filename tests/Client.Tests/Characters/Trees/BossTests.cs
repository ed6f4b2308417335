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
        boss.Hurt(health.Maximum / 3, friend);
        play.Until(() => boss.States.Agro.Activated, 3);
        play.Battle.Location.RemoveLocationObject(friend);
        play.Until(() => !boss.States.Agro.Activated, 10).Pass(8);
        Assert.InRange(health.Percent, 0.5, 0.7);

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
        boss.Hurt(1, play.Character);
        play.Battle.Location.RemoveLocationObject(friend);

        for (var i = 0; i < 30; i++)
            Assert.True(play.Pass(0.1).Character.IsDead || boss.States.Agro.Activated);
    }
}
