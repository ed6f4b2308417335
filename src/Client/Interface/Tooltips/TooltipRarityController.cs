using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>The name of a rarity, in its colour.</summary>
public sealed class TooltipRarityController : ControllerBase
{
    [Authored] private Text _label;

    public void Setup(Rarity rarity)
    {
        _label.SetTerm(rarity == Rarity.Unknown ? "" : $"ui_rarity_{rarity.ToString().ToLowerInvariant()}");
        _label.Color = ItemColors.Of(rarity, Stage).Shade(0.25f);
    }

    public void EnablePremiumLabel() => Setup(Rarity.Premium);
}
