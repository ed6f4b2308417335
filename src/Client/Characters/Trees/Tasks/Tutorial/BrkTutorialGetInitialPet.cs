using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the type of the first pet.</summary>
public sealed class BrkTutorialGetInitialPet : InitialPetTask
{
    public SharedString avatarId = new();

    protected override void Apply(PetPresetDescription preset) => avatarId.Value = preset.PetSkin.AvatarDescription.Id;
}
