/*
 * Fills the bar with a pet's share of hunger points and colours it by how low that is. A preset
 * has no hunger yet, so its bar is full and the digits are hidden.
 */
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>How full a pet is. The display with digits is seen only for workers.</summary>
public sealed class PetHungerBarWidgetComponent(Image bar, PetHungerStatController? display) : StatusWidgetComponent
{
    private const float CriticalShare = 0.25f;

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        bar.FillAmount = 1;
        display?.SetVisible(false);
    }

    public override void OnPetHungerChanged(PetModel? pet)
    {
        bar.FillAmount = pet?.Hunger.Percent ?? 0;
        if (pet is not { Hunger: var hunger })
            return;

        // The limit is inclusive: 25 of 100 is already critical.
        bar.Color = hunger.Percent <= CriticalShare
            ? StatusWidgetBuiltinColors.PetHungerBarCritColor
            : StatusWidgetBuiltinColors.PetHungerBarNormalColor;
        display?.SetVisible(pet.IsWorker);
        // Shows what is missing, not what is left: 30 of 100 gives 70.
        display?.Show((int)Math.Round(Math.Clamp(hunger.Maximum - hunger.Amount, 0, hunger.Maximum)), hunger.Maximum, bar.Color);
    }
}
