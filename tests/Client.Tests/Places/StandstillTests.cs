/*
 * Holds a backpack open for 12 seconds beside a machine that has spotted the player, then closes
 * it and waits for the first damage.
 */
using System.Numerics;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Places;

public sealed class StandstillTests
{
    /// <summary>The same seconds that hurt in the open do nothing behind a window.</summary>
    [Fact]
    public void NobodyIsHurtBehindAWindowAndTheFightGoesOnWhenItCloses()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var health = play.Character.Stats.Health;
        var machine = play.Spawn("mur_avatar_machine_tripod", new Vector3(3, 0, 0)).Model;
        // Until it has spotted the player, full health would prove nothing.
        play.Until(() => machine.SpottedPlayer, 2).OpenBackpack().Pass(12);
        Assert.Equal(health.Maximum, health.Amount);

        play.Press(Key.Escape).Until(() => health.Amount < health.Maximum, 12);
        // Without the machine near, an open backpack leaves the engine running.
        play.Battle.Location.RemoveLocationObject(machine);
        play.Pass(1).OpenBackpack().Pass(0.5);
        Assert.False(play.Game.Engine!.IsPaused);
    }
}
