/*
 * Shows the places of a workbench's queue and keeps track of which entry is selected. A click on a
 * place runs Select, which remembers the entry, redraws and then raises QueueItemSelected. Other
 * parts listen to that event and read GetSelectedItemIndex, which looks the entry up in the queue
 * as it is now.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>The entries of a workbench's queue, of which one is selected.</summary>
public sealed class WorkbenchCraftQueueController : WorkbenchPart
{
    /// <summary>One for each place in the queue. The first lies under the progress panel.</summary>
    [Authored] private WorkbenchCraftQueueItemController[] _queueItems;
    [Authored] private WorkbenchCraftProgressItemController _progressPanel;
    [Authored] private TooltipProviderController? _infoTooltip;
    [Authored] private SceneObject? _warningPanel;
    [Authored] private Text? _warningText;

    /// <summary>
    /// The entry itself and not its index, so the selection stays with a job that moves up as those
    /// before it finish.
    /// </summary>
    private CraftQueueItemData? _lastSelectedQueueItem;

    /// <summary>The player has clicked an entry.</summary>
    public event Action? QueueItemSelected;

    protected override WorkbenchPart?[] Parts => [_progressPanel];

    /// <summary>That of the first entry once the selected one has left the queue.</summary>
    public int GetSelectedItemIndex() => Math.Max(Regular?.CraftQueue.ToList().IndexOf(_lastSelectedQueueItem!) ?? 0, 0);

    protected override void OnInit()
    {
        foreach (var (index, slot) in _queueItems.Index())
            Listen(slot.Get<Button>(), nameof(Button.Clicked), () => Select(index));
        _infoTooltip?.Setup(() => TooltipModel.BuildFromText(
            "ui_window_craft_info_storages_01".ToLocalized(), World,
            "ui_window_craft_info_storages_02".ToLocalized(), "ui_window_craft_info_storages_03".ToLocalized()));
    }

    protected override void OnBind() => FollowProduction();

    /// <summary>
    /// Forgetting the entry makes the first one the selected one at the next showing.
    /// </summary>
    protected override void OnHide() => _lastSelectedQueueItem = null;

    protected override void Refresh()
    {
        Owner.SetActive(Regular is { Building.Description.HideCraftQueue: false });
        if (Regular is not { } workbench)
            return;
        var selected = GetSelectedItemIndex();
        // The selected index is 0 for an empty queue too, so the count is checked to keep an empty
        // place from looking selected.
        foreach (var (index, slot) in _queueItems.Index())
            slot.Show(workbench, index, isSelected: index == selected && workbench.CraftQueue.Count > 0);

        _infoTooltip?.Owner.SetActive(
            workbench is { HasCraftQueue: true, CraftQueue.Count: > 0 } && selected == 0 && !CanTakeCraftResult);
        _warningPanel?.SetActive(workbench.IsFull());
        _warningText?.SetTerm(CanTakeCraftResult ? "ui_window_craft_hint_production_stop_01" : "ui_window_craft_hint_production_stop_02");
    }

    private void Select(int index)
    {
        // A click on a place without an entry leaves the selection as it is.
        if (Regular?.GetItem(index) is not { } entry)
            return;
        Manager.SoundManager.PlayClickSound();
        _lastSelectedQueueItem = entry;
        // The places are redrawn before the event goes out, so listeners run when the new
        // selection is already stored and shown.
        Refresh();
        QueueItemSelected?.Invoke();
    }
}
