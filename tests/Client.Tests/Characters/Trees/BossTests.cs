using System.Numerics;
using Murvel.Model.Characters;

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
        play.Until(() => health.Amount < health.Maximum, 12);
    }
}
