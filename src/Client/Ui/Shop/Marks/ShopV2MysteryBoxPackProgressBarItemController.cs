namespace Murvel.Client.Ui.Shop.Marks;

/// <summary>One segment of the bar of a mystery pack.</summary>
public sealed class ShopV2MysteryBoxPackProgressBarItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _fill;

    public void SetState(bool isActive) => _fill.SetActive(isActive);
}
