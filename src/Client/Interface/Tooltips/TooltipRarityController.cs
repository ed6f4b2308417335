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

    /// <summary>Stands beside the rarity of murvels that are only to be had in the shop.</summary>
    [Authored] private Text? _premiumLabel;

    public void Setup(Rarity rarity)
    {
        Show(_label, rarity);
        _premiumLabel?.Owner.SetActive(false);
    }

    public void EnablePremiumLabel()
    {
        if (_premiumLabel is null)
            return;
        Show(_premiumLabel, Rarity.Premium);
        _premiumLabel.Owner.SetActive(true);
    }

    private void Show(Text label, Rarity rarity)
    {
        label.SetTerm(rarity == Rarity.Unknown ? "" : $"ui_rarity_{rarity.ToString().ToLowerInvariant()}");
        label.Color = ItemColors.Of(rarity, Stage).Shade(0.25f);
    }
}
