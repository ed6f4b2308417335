/*
 * Picks the first element that an item has, in the order resistance, effectiveness, weapon, and
 * shows its rhombus icon. A LimitedInventoryStack counts as having a counter.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The badge of an item's element. Counted items have their number in its place.</summary>
public sealed class InventoryCellElementController : ControllerBase
{
    [Authored] private Image _icon;

    public void SetStack(IInventoryStack? stack) => SetStackDescription(stack?.GetDescription(), stack is LimitedInventoryStack);

    public void SetStackDescription(InventoryStackDescription? item, bool hasCounter)
    {
        var element = item?.ElementResistanceStatElement ?? item?.ElementEffectivenessStatElement ?? item?.WeaponDescription?.Element;
        _icon.SetSprite(hasCounter ? null : element?.IconRhombus);
        // SetSprite has just set Enabled by whether it found a sprite, so the badge goes when its
        // picture does.
        Owner.SetActive(_icon.Enabled);
    }
}
