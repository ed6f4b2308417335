using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the preset and the species of the pet that is out.</summary>
public sealed class BrkGetPlayerPet : SimpleAction
{
    public SharedString petId = new();
    public SharedString protoPetId = new();

    protected override void Apply() =>
        (petId.Value, protoPetId.Value) = (Context.Pets.SpawnedPet?.PetPresetId, Context.Pets.SpawnedPet?.ProtoPetDescription.Id);
}
