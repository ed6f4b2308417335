/*
 * Checks ground zones, a boss's effect on the player's weapon and the fireflies of tall grass
 * through what can be measured on the player and the scene. A test lays a decor object or spawns
 * the boss, then moves the player with PutAt or Travel and lets game time pass. CountEffects tells
 * whether a zone still has hold of the player, and Stride compares walking speed before, on and
 * after a zone.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Places;

/// <summary>Ground that does something to those who walk on it.</summary>
public class ZoneTests
{
    [Theory]
    [InlineData("zone_mud", true, false)]
    [InlineData("zone_thorns", true, true)]
    [InlineData("zone_embers", false, true)]
    [InlineData("zone_thin_ice", true, true)]
    [InlineData("zone_tall_grass", false, false)]
    public void AZoneActsUntilItIsLeft(string id, bool slows, bool hurts)
    {
        using var play = PlaySession.AtHome();
        // Invincibility after a teleport would keep a zone from hurting, so it is waited out with
        // half a second to spare.
        play.Pass(play.Player.Description.InvincibilityDurationAfterTeleport + 0.5);
        var (start, health) = (play.Character.Position, play.Character.Stats.Health);
        var stride = Stride(play);
        // The zone is laid while the player stands 9 units off, so its effects begin only when the
        // player is put back on start.
        play.PutAt(start + 9 * Vector3.UnitZ);
        play.Battle.LocationController.CreateLocationDecorObject(id, start, Quaternion.Identity);

        play.PutAt(start).Pass(1.5).Picture(id);
        Assert.Equal(hurts, health.Amount < health.Maximum);
        // A stride counts as slowed below 95% of the free one, which leaves room for small
        // differences between two measurements.
        Assert.Equal(slows, Stride(play) < 0.95f * stride);

        play.PutAt(start + 9 * Vector3.UnitZ).Pass(5);
        Assert.Equal(0, CountEffects(play));
        Assert.Equal(stride, Stride(play), 0.05);
    }

    [Fact]
    public void AZoneThatVanishesOrIsTravelledOutOfLetsGo()
    {
        using var play = PlaySession.AtHome();
        // Effects left from the start must be gone first, since Lay takes any counted effect as
        // the sign that the zone works.
        var ice = Lay(play.Until(() => CountEffects(play) == 0), "zone_thin_ice");
        play.Battle.AddDecorObjectToRemoveList(ice);
        play.Until(() => CountEffects(play) == 0, 5);

        Lay(play, "zone_thorns");
        play.Travel("home_to_field").Until(() => CountEffects(play) == 0, 10);
    }

    [Fact]
    public void TheThirdKeepersLightningChargesTheBladeOfWhoeverComesNear()
    {
        using var play = PlaySession.AtHome();
        string own = play.Character.Weapon.Description.Id;
        play.Spawn("mur_avatar_boss_3", new Vector3(2, 0, 0), level: 1);
        play.Until(() => play.Character.Weapon.Description.Id == "borrowed_lightning", 3).Pass(0.5).Picture("borrowed_lightning");

        play.PutAt(play.Character.Position + 25 * Vector3.UnitZ).Until(() => play.Character.Weapon.Description.Id == own, 8);
    }

    [Theory]
    [InlineData(12, false)]
    [InlineData(23, true)]
    public void TheFirefliesOfTallGrassComeOutAtNight(float hour, bool fly)
    {
        using var play = PlaySession.AtHome();
        // With the clock stopped, the hour set next stays put during the test.
        play.Game.DayNightTimeManager.Enabled = false;
        play.Player.DayNightTime.SetCustomTime(hour);
        play.Battle.LocationController.CreateLocationDecorObject("zone_tall_grass", play.Character.Position, Quaternion.Identity);
        play.Pass(0.8);
        Assert.Equal(fly, play.All<NightOnlyVFX>().Exists(static flies => flies.Get<ParticleRenderer>()!.Count > 0));
    }

    /// <summary>At home the player's health always comes back.</summary>
    private static int CountEffects(PlaySession play) =>
        play.Character.StatusEffects.Effects.Count(static effect => effect is not HealthRegenerationStatusEffect);

    private static LocationDecorController Lay(PlaySession play, string id)
    {
        var zone = play.Battle.LocationController.CreateLocationDecorObject(id, play.Character.Position, Quaternion.Identity)!;
        play.Until(() => CountEffects(play) > 0, 2);
        return zone;
    }

    /// <summary>Metres that the player walks in a moment.</summary>
    private static float Stride(PlaySession play)
    {
        // Three frames get the walk going before the first position is read, so the distance
        // covers four frames of steady movement.
        var from = play.Down(Key.D).Frames(3).Character.Position;
        var to = play.Frames(4).Character.Position;
        play.Up(Key.D);
        return Vector3.Distance(from, to);
    }
}
