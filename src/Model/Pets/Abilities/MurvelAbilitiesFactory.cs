using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Pets;

/// <summary>Makes ability models.</summary>
public static class MurvelAbilitiesFactory
{
    public static MurvelAbilityModel Create(PetData data, MurvelAbilityDescription description, World world) =>
        new(data, description, world);

    /// <summary>For a character that is no pet: ready at once, and never saved.</summary>
    public static MurvelAbilityModel Create(MurvelAbilityDescription description, World world) =>
        Create(new PetData { AbilityLevel = 1, AbilityEnergy = description.MaxEnergy }, description, world);
}
