/*
 * Shows strength as one number for an owned pet or as a range for stats, and both go through
 * UpdateView. Only an owned pet can have a bonus.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A pet's strength, and what the player's gear adds to it.</summary>
public sealed class PetPowerStatusWidgetComponent(Text text, Text? addAmountText, bool showBuffs) : StatusWidgetComponent
{
    /// <summary>
    /// Read at construction, to restore the label after a bonus has coloured it.
    /// </summary>
    private readonly Color _textColor = text.Color;

    public override void OnSetPetModel(PetModel pet)
    {
        var own = pet.CharacterModel.Stats.Strength.Amount;
        // With a strength of 100 and a calculated power of 120 the bonus is 20, shown as (+20).
        UpdateView(
            own.ToStringLookup(), showBuffs ? BattleSystemFormulas.CalculateMurPowerForStatsDialog(pet.CharacterModel, World) - own : 0);
    }

    public override void OnSetPetStats(MinMaxStatsModel? stats)
    {
        // Null stats leave the last text in place.
        if (stats is { Min.Strength.Amount: var min, Max.Strength.Amount: var max })
            UpdateView(IsUnexplored(stats) ? Unknown : min == max ? $"{min}" : $"{min}-{max}", 0);
    }

    private void UpdateView(string power, int bonus)
    {
        text.Value = power;
        text.Color = bonus >= 1 ? StatusWidgetBuiltinColors.PetPowerGoodColor : _textColor;
        addAmountText?.Owner.SetActive(bonus >= 1);
        addAmountText?.Value = $"(+{bonus})";
    }
}
