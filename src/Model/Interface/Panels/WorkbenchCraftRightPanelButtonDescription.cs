using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The button of a workbench's craft window.</summary>
[TypeKey<RightPanelButtonDescription>("workbench_craft")]
public sealed class WorkbenchCraftRightPanelButtonDescription(string id, RawNode node) : RightPanelButtonDescription(id, node)
{
    /// <summary>Shown while the window is that of augmentations.</summary>
    public string AugmentationIcon { get; } = node.GetAddress("augmentation_icon");
}
