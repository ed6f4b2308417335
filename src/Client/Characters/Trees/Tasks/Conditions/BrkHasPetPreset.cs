using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player owns a pet of this preset.</summary>
public sealed class BrkHasPetPreset : BrkConditional
{
    public SharedString petPresetId = new();

    protected override bool Holds() => !petPresetId.IsEmpty() && Context.Pets.GetPetByPresetId(petPresetId.Text()) is not null;
}
