using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A slot that a later tier of the workbench will have.</summary>
public sealed class WorkbenchAugmentationLockedItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Text _minTier;

    public void Setup(int minTier) => _minTier.SetLocalizedText("ui_inventory_augment_unlock".ToLocalized(minTier));
}
