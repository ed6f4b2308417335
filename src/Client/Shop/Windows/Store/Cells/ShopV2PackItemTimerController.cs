using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The cell for the construction time that a pack saves.</summary>
public sealed class ShopV2PackItemTimerController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Button _selectionButton;
    [Authored] private Text _timer;

    /// <summary>Shows itself at the end of a row, if the pack saves any time.</summary>
    /// <param name="allowSelection">Keys and gamepads reach it, and so its tooltip.</param>
    public void Setup(ShopV2PackModel pack, SceneObject row, bool allowSelection)
    {
        var items = pack.GetPotentialItems();
        var seconds = items.OfType<ShopV2BuildingCollectionItemModel>().FirstOrDefault()?.GetUpgradeTime()
            ?? items.OfType<ShopV2BuildingItemModel>().FirstOrDefault()?.GetUpgradeTime()
            ?? 0;
        Owner.SetActive(seconds > 0 && !pack.Description.HideTimerValueItem);
        Owner.SetParent(row, keepWorld: false);
        Owner.Index = row.Children.Count;
        _selectionButton.Enabled = allowSelection;
        _timer.SetTimePeriod(seconds, isShort: true);
    }

    public ITooltipModel? GetTooltipModel() => GameManager.Instance?.World is { } world
        ? TooltipModel.BuildFromTermText("ui_timer_skip_header", "ui_timer_skip_description", world)
        : null;
}
