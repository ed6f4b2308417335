/*
 * Checks, for four spots around the player, that the camera moves closer during a fight, with both
 * fighters in the middle of the picture, and that it goes back to its usual distance once the
 * enemy is dead.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Client.Tests.Characters;

namespace Murvel.Client.Tests.Places;

public sealed class FightCameraTests
{
    /// <summary>Metres from the player, along the world's axes: beyond, on either side, and towards the camera.</summary>
    public static TheoryData<float, float> Sides => new() { { 2, 2 }, { 2, -2 }, { -2, 2 }, { -2, -2 } };

    [Theory]
    [MemberData(nameof(Sides))]
    public void ComesNearerForAFightWithBothInThePictureAndGoesBackAfterIt(float x, float z)
    {
        using var play = PlaySession.AtHome().InTheOpen().Pass(2);
        var (hero, camera) = (play.Character, play.Battle.CameraSystemController);
        var usual = Distance();
        var enemy = play.Spawn("mur_avatar_murvel_01_lizard_1", new Vector3(x, 0, z), level: 3);
        enemy.Model.Hit(new HitParams { Damage = 1, Attacker = hero });
        enemy.Afflict("stun", 5);
        play.Pass(4);

        // Both limits are shares of the distance measured before the enemy appeared: a usual 20
        // metres must shrink to between 13 and 17.4.
        Assert.InRange(Distance() / usual, 0.65, 0.87);
        foreach (var fighter in (CharacterModel[])[hero, enemy.Model])
        {
            // Dividing by width and height turns pixels into shares of the screen, so 960 of 1920
            // becomes 0.5; depth is divided by 1 and stays.
            var place = camera.LocationCamera.WorldToScreen(fighter.Position) / new Vector3(play.Stage.Screen.Width, play.Stage.Screen.Height, 1);
            Assert.True(place.X is > 0.25f and < 0.75f && place.Y is > 0.25f and < 0.75f, $"{fighter.Name} is at {place}.");
        }

        enemy.Model.Hit(new HitParams { Damage = 9999, Attacker = hero });
        play.Pass(5);
        Assert.InRange(Distance() / usual, 0.97, 1.03);

        float Distance() => Vector3.Distance(camera.CameraTransform.Position, hero.Position);
    }
}
