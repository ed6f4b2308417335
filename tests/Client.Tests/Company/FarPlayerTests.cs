/*
 * Checks that a player and their pet vanish from sight and come back together, using two settled
 * sessions. Bob brings out his pet, Ann is put far away until his figure is no longer handled in
 * her game, and then Bob is put beside her.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Playing;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Company;

public sealed class FarPlayerTests
{
    /// <summary>Nobody walks far from the player, and whoever was there must not stay there.</summary>
    [Fact]
    public void WhoeverComesBackFromOutOfSightIsSeenWithTheirMurvel()
    {
        using var two = new TwoPlayers(areSettled: true);
        var (ann, bob, seen) = (two.Ann, two.Bob, TwoPlayers.OtherIn(two.Ann)!);
        bob.Game.Scope.Enter();
        bob.Player.Pets.PetPocket.SpawnPet();
        two.Until(() => MurvelIn(ann) is not null);

        // Tries spots 60 away from Bob, turning by 45 degrees each time, up to eight directions.
        // It stops as soon as Ann really stands more than 50 from him, since a single spot may not
        // leave her that far off.
        for (var yaw = 0; yaw < 360 && ann.Character.Position.IsInRangeXZ(bob.Character.Position, 50); yaw += 45)
            ann.PutAt(bob.Character.Position + Vector3.Transform(60 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
        Assert.Null(ann.Battle.Characters[seen].CurrentMetronome);

        bob.PutAt(ann.Character.Position + 2 * Vector3.UnitX);
        // Both must be near: Bob's figure within 1.5 of his true place, and the pet within 5 of
        // that figure.
        two.Until(() => seen.Position.IsInRangeXZ(bob.Character.Position, 1.5f) && MurvelIn(ann)!.Position.IsInRangeXZ(seen.Position, 5));
        ann.Picture("back_in_sight");
    }

    private static CharacterModel? MurvelIn(PlaySession play) =>
        play.Place.Characters.GetValues().FirstOrDefault(static one => one.NetworkModel.IsPet);
}
