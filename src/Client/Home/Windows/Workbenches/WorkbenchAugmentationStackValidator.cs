/*
 * Passes an empty stack, rejects an item without an augmentation description, and otherwise looks
 * for the building's subtype among the listed kinds, where an empty list fits any workbench.
 */
using Murvel.Client.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Client.Home;

/// <summary>Accepts the augmentations that fit a workbench.</summary>
public sealed class WorkbenchAugmentationStackValidator(WorkbenchBuildingModel building) : IStackValidator
{
    public bool IsStackValid(IInventoryStack? stack) =>
        stack is null
        || (stack.GetDescription().AugmentationDescription is { WorkbenchTypes: var kinds }
            && (kinds.Count == 0 || kinds.Contains(building.Description.SubType)));
}
