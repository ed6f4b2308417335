/*
 * Feeds two sources into Show: a character's current health, and the minimum and maximum that a
 * pet's stats allow. A null character, health or stats leaves the display as it was.
 */
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Health in numbers and as a bar; of a pet that isn't owned, the range that it may have.</summary>
public sealed class HealthBarWithDigitsWidgetComponent(Text currentHealth, Text maxHealth, Text? delimiter, Image? bar, Image? barBg)
    : StatusWidgetComponent
{
    public override void OnHealthChanged(CharacterModel? character)
    {
        if (character?.Stats.Health is { } health)
            Show(health.Percent, health.Amount, health.Maximum, "/", isKnown: true);
    }

    public override void OnSetPetStats(MinMaxStatsModel? stats)
    {
        // The bar is full for a range. Bounds of 100 and 140 read "100-140", while equal bounds of
        // 120 read "120/120".
        if (stats is { Min.Health.Maximum: var min, Max.Health.Maximum: var max })
            Show(1, min, max, min == max ? "/" : "-", !IsUnexplored(stats));
    }

    private void Show(float share, int first, int second, string between, bool isKnown)
    {
        var color = StatusWidget.GetColorForHealthValue(share);
        bar?.FillAmount = share;
        bar?.Color = color;
        barBg?.Color = color.WithAlpha(0.5f);
        currentHealth.Owner.SetActive(isKnown);
        currentHealth.SetNumber(first);
        delimiter?.Owner.SetActive(isKnown);
        delimiter?.Value = between;
        // For an unexplored pet this text alone stays visible and holds the Unknown mark.
        maxHealth.Value = isKnown ? second.ToStringLookup() : Unknown;
    }
}
