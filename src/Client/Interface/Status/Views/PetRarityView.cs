/*
 * Passes a pet's rarity on to whichever of frame and label is present, and switches the shiny
 * ground; parts that are null are skipped.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A pet's rarity: a frame around its portrait, or a label.</summary>
public sealed class PetRarityView : ControllerBase
{
    [Authored] private SceneObject? _shinyBg;
    [Authored] private CellRarityController? _cellRarityController;
    [Authored] private TooltipRarityController? _tooltipRarityController;

    public void Setup(Rarity rarity, bool isShiny, bool isPremium)
    {
        _cellRarityController?.Setup(rarity);
        _tooltipRarityController?.Setup(rarity);
        // Comes after both Setup calls, so that the premium look is applied over that of the
        // rarity.
        if (isPremium)
        {
            _cellRarityController?.EnablePremiumLayout();
            _tooltipRarityController?.EnablePremiumLabel();
        }

        _shinyBg?.SetActive(isShiny);
    }
}
