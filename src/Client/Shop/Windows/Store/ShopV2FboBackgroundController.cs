using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>Dresses the shelves of a tab that has an offer for a first purchase, in the look that its pack chooses.</summary>
public sealed class ShopV2FboBackgroundController : ControllerBase
{
    [Authored] private SceneObject[] _fboBg = [];

    public void Setup(List<ShopV2PackModel> packsOfTab)
    {
        var wanted = packsOfTab.Find(static pack => pack.Description.Type == ShopV2PackType.FirstBuy)?.Description.BackgroundIndex ?? -1;
        for (var i = 0; i < _fboBg.Length; i++)
            _fboBg[i].SetActive(i == Math.Min(wanted, _fboBg.Length - 1));
    }
}
