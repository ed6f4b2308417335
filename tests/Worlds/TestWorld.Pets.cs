using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Worlds;

public sealed partial class TestWorld
{
    public PetsModel Pets => Player.Pets.Pets;

    public PetPocketModel Pocket => Player.Pets.PetPocket;

    /// <summary>Gives the player a pet, as a reward would, but without a rolled perk.</summary>
    /// <param name="kind">Such as "lizard_1".</param>
    public PetModel GivePet(string kind) =>
        Pets.AddPetFromPetPreset($"preset_murvel_{kind}", "test", "test", References.BuiltinPetSources.FromTutorialInitial);

    /// <summary>Gives the player a pet and sends it out. The player must be at home, with room in the pocket.</summary>
    public PetModel GiveCompanion(string kind)
    {
        var pet = GivePet(kind);
        Pocket.TrySetInPocketAndCurrentPet(pet);
        Pets.SetCurrentPet(pet);
        Pets.TrySpawnCurrentPet(true);
        return pet;
    }

    /// <param name="kind">Such as "lizard_1".</param>
    public PetCodexRecordModel CodexOf(string kind) => Player.Codex.Pets.GetPetModel(References.PetsSkins[$"murvel_{kind}"]);
}
