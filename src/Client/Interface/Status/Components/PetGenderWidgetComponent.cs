/*
 * Draws the gender of a pet or of a preset's context, both through SetGender. A null gender, from
 * a missing pet or an undecided preset, passes a null sprite to the icon.
 */
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A pet's gender, unless chance will decide it.</summary>
public sealed class PetGenderWidgetComponent(Image genderIcon) : StatusWidgetComponent
{
    public override void OnSetPetModelOrNull(PetModel? pet) => SetGender(pet?.Gender);

    public override void OnSetPetPreset(PetPresetSetupContext context) => SetGender(context.Gender);

    public void SetGender(Gender? gender) => genderIcon.ShowSprite(gender is { } known ? PetSkinDescription.GetGenderIcon(known) : null);
}
