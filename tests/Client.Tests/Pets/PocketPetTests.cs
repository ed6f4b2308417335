/*
 * Plays a pet's time outside the pocket: it follows its owner, fights beside them, goes back when
 * dismissed and turns up again after travel. WithPet does the setup for both tests and hands over
 * the session only after waiting for the pet to be active in the battle, so that the tests can
 * read PetCharacter straight away.
 */
using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Pets;

public sealed class PocketPetTests
{
    [Fact]
    public void ASummonedPetFollowsFightsAndGoesBackIntoThePocket()
    {
        using var play = WithPet("lynx_1");
        var pet = play.Player.Pets.Pets.PetCharacter!;
        Assert.True(pet.Position.IsInRangeXZ(play.Character.Position, 3));

        play.WalkTo(play.Character.Position + new Vector3(12, 0, -4)).Pass(2).Picture("pet-follows");
        Assert.True(pet.Position.IsInRangeXZ(play.Character.Position, 4));
        // PutAt moves the character 25 units at one stroke, unlike the walk before, so the pet has
        // to close a gap far beyond the 4 it keeps.
        play.PutAt(play.Character.Position + new Vector3(-25, 0, 0)).Until(() => pet.Position.IsInRangeXZ(play.Character.Position, 4), 5);

        var machine = play.Spawn("mur_avatar_machine_drone", new(6, 0, 0)).Model;
        // The attacker is checked first, since a dead machine alone would not show that the pet
        // did the fighting.
        play.Until(() => machine.LastHit.Attacker == pet, 8).Picture("pet-fights").Until(() => machine.IsDead, 40);
        play.Until(() => !pet.States.Agro.Activated, 2);

        play.Player.Pets.PetPocket.DespawnPet();
        play.Until(() => !play.Battle.CheckCharacterIsActiveInBattle(pet), 5);
        Assert.True(pet.Immortal.IsImmortal);
        Assert.Empty(play.Character.Taming.Defenders);
        Assert.False(play.Battle.Characters[pet].Owner.ActiveSelf);
    }

    [Fact]
    public void ThePetComesAlongToAnotherLocation()
    {
        using var play = WithPet("lynx_1");
        Assert.True(play.Shows("Out you come!"));
        play.Travel("home_to_field").Pass(2);
        var pet = play.Player.Pets.Pets.PetCharacter!;
        Assert.True(play.Battle.CheckCharacterIsActiveInBattle(pet) && pet.Position.IsInRangeXZ(play.Character.Position, 4));
    }

    internal static PlaySession WithPet(string kind)
    {
        var play = PlaySession.AtHome(test => test.Pocket.TrySetInPocketAndCurrentPet(test.GivePet(kind))).InTheOpen();
        play.Player.Pets.Pets.CurrentPet!.SetPetLevel(5, firstCreation: true);
        play.Player.Pets.PetPocket.SpawnPet();
        return play.Until(() => play.Battle.CheckCharacterIsActiveInBattle(play.Player.Pets.Pets.PetCharacter), 5).Pass(1.5);
    }
}
