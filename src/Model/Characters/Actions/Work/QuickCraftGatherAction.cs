using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>Takes a finished product out of a workbench, without opening its window.</summary>
public sealed class QuickCraftGatherAction(CharacterModel character, WorkbenchBuildingModel building, World world)
    : CharacterAction("quick_craft_gather", character, world)
{
    /// <summary>Raised with the outcome, the product, and the amounts that were taken and that didn't fit.</summary>
    public event Action<TakeCraftResultReason, IInventoryStack?, int, int>? OnGathered;

    public bool Animate { get; set; } = true;

    protected override void OnUpdate(double dt)
    {
        if (Character.States.IsIncapacitated || building.Workbench is not RegularWorkbench workbench)
        {
            Cancel();
            return;
        }

        var reason = workbench.TryTakeCraftResult(out var stack, out var taken, out var rest);
        OnGathered?.Invoke(reason, stack, taken, rest);
        CallCompleted();
    }
}
