using Murvel.Model.Pets;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A pet's level, within a ready text if there is one.</summary>
public sealed class PetLevelWidgetComponent(Text levelLabel, string? format) : StatusWidgetComponent
{
    public override void OnPetExpChanged(PetModel? pet)
    {
        if (pet is null || string.IsNullOrEmpty(format))
            levelLabel.Value = pet?.Level.ToStringLookup() ?? "";
        else
            levelLabel.SetLocalizedText(format.SafeFormat(pet.Level));
    }
}
