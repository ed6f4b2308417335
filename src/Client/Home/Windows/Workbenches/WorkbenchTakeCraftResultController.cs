/*
 * Runs the button that collects finished crafts. Refresh follows production and the queue's
 * selection, and derives visibility, caption and the reason for a block from the amount ready and
 * from whether the first entry is selected. Take leaves the work to the workbench and reports only
 * a lack of space.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Gives the player what waits in the workbench.</summary>
public sealed class WorkbenchTakeCraftResultController : WorkbenchPart
{
    [Authored] private Button _button;
    [Authored] private Text _text;
    [Authored] private WorkbenchCraftQueueController? _craftQueue;

    /// <summary>Its cap shows, and it works, only while something is ready.</summary>
    [Authored] private SceneObject _key;

    protected override void OnInit() => OnClick(_button, Take);

    protected override void OnBind()
    {
        FollowProduction();
        Follow(_craftQueue, nameof(WorkbenchCraftQueueController.QueueItemSelected), Refresh);
    }

    protected override void Refresh()
    {
        var results = Regular?.GetAvailableToTakeStacks().ToList() ?? [];
        var (sum, isFirst) = (results.Sum(static stack => stack.GetAmount()), (_craftQueue?.GetSelectedItemIndex() ?? 0) == 0);
        // For the first entry it needs results that fit the backpack, but a pet egg shows it even
        // without room, and Take then refuses. For a later entry it stays visible, though blocked,
        // while the queue isn't empty.
        Owner.SetActive(isFirst
            ? CanTakeCraftResult || results.Exists(static stack => stack.GetDescription().PetEggDescription is not null)
            : Regular is { CraftQueue.Count: > 0 });
        _key.SetActive(sum > 0);
        _text.SetLocalizedText("ui_craft_take_craft_result_x".ToLocalized(sum > 1 ? sum.ToStringLookup() : "").Trim());
        // The first reason that applies wins, and null unblocks: with 2 ready and the second entry
        // selected it says "other", near or far.
        _button.SetBlocked(
            (sum == 0 ? "ui_workbench_blocked_nothing" : !isFirst ? "ui_workbench_blocked_other" : IsNear ? null : "ui_craft_can_not_craft_need_home_location")?.ToLocalized());
    }

    private void Take()
    {
        if (Regular is not { } workbench)
            return;
        var answer = workbench.TryTakeCraftResult(out var stack, out _, out _);
        if (answer == TakeCraftResultReason.NoFreeSpace)
            Refuse(stack?.GetDescription().PetEggDescription is null ? "ui_notify_inventory_is_full" : "ui_hint_result_no_space");
    }
}
