using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>One segment of the bar of a mystery pack.</summary>
public sealed class ShopV2MysteryBoxPackProgressBarItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _fill;

    public void SetState(bool isActive) => _fill.SetActive(isActive);
}
