using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>Tells by its look where a delivery came from. Its children are named after the kinds that each stands for.</summary>
public sealed class ShopV2InboxItemBackgroundController : ControllerBase
{
    [Authored] private SceneObject _fallback;

    public void Setup(ShopV2InboxItemType type)
    {
        var name = type.ToString();
        var background = Owner.Children.FirstOrDefault(child => child.Name.Split(' ').Contains(name)) ?? _fallback;
        foreach (var child in Owner.Children)
            child.SetActive(child == background);
    }
}
