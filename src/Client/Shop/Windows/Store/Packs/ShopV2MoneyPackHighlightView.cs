using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A glow behind the packs of money that ask for it.</summary>
public sealed class ShopV2MoneyPackHighlightView : ShopV2PackPart
{
    [Authored] private string _highlightEffectId = "";

    protected override void Show(ShopV2PackModel pack) =>
        Owner.SetActive(pack.Description.MoneyPackHighlightEffectId == _highlightEffectId);
}
