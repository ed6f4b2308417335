using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>
/// A piece of a window that shows one workbench, from <see cref="SetWorkbench"/> until <see cref="Hide"/>. It goes on listening
/// while it is switched off, so it may hide itself and come back.
/// </summary>
public abstract class WorkbenchPart : ControllerBase
{
    private readonly Subscriptions _listeners = new();

    protected GameManager Manager { get; private set; } = null!;

    protected LocationModel Location { get; private set; } = null!;

    protected WorkbenchBuildingModel? Building { get; private set; }

    /// <summary>The parts within it, which are bound before it.</summary>
    protected virtual WorkbenchPart?[] Parts => [];

    protected World World => Manager.RunningWorld;

    protected StorageInventories Storage => Location.Builder.StorageInventories;

    /// <summary>The player is at the workbench's location.</summary>
    protected bool IsNear => World.GlobalMapMovement.IsNear(Location.GlobalMapLocationId);

    protected RegularWorkbench? Regular => Building?.Workbench as RegularWorkbench;

    /// <summary>There are results, and room for some of them in the backpack.</summary>
    protected bool CanTakeCraftResult
    {
        get
        {
            var bag = World.Player.Character.Inventories;
            return Regular is { CraftQueue.Count: > 0 } workbench && workbench.HasOutput()
                && (bag.OccupiedCellsCount() < bag.AvailableCellsCount()
                    || workbench.GetAvailableToTakeStacks().Any(stack => bag.GetAvailableMerge(stack, 1) > 0));
        }
    }

    public void Init(GameManager manager)
    {
        Manager = manager;
        foreach (var part in Parts)
            part?.Init(manager);
        OnInit();
    }

    /// <param name="building">Null shows that there is none.</param>
    public void SetWorkbench(LocationModel location, WorkbenchBuildingModel? building)
    {
        Hide();
        (Location, Building) = (location, building);
        foreach (var part in Parts)
            part?.SetWorkbench(location, building);
        OnBind();
        Refresh();
    }

    /// <summary>Lets go of the workbench; it keeps its look.</summary>
    public void Hide()
    {
        _listeners.End();
        foreach (var part in Parts)
            part?.Hide();
        OnHide();
        Building = null;
    }

    protected virtual void OnInit()
    {
    }

    /// <summary>Says what it follows.</summary>
    protected virtual void OnBind()
    {
    }

    protected virtual void OnHide()
    {
    }

    protected abstract void Refresh();

    protected override void OnDestroy() => _listeners.End();

    /// <summary>Listens until it lets go of the workbench.</summary>
    /// <inheritdoc cref="Subscriptions.Add"/>
    protected void Follow(object? source, string eventName, Delegate listener) => _listeners.Add(source, eventName, listener);

    /// <summary>Refreshes whenever the queue, the results or the reason to stand still change.</summary>
    protected void FollowProduction()
    {
        var workbench = Building?.Workbench;
        Follow(workbench, nameof(BaseWorkbench.CraftQueueChanged), (BaseWorkbench _) => Refresh());
        Follow(workbench, nameof(BaseWorkbench.StopReasonChanged), (BaseWorkbench _) => Refresh());
        Follow(workbench, nameof(BaseWorkbench.AutoRepeatChanged), (BaseWorkbench _) => Refresh());
        Follow(workbench?.OutputInventories, nameof(IInventories.InventoryChanged), (IInventories _) => Refresh());
    }

    protected void FollowStorage() => Follow(Storage, nameof(Storage.InventoriesChanged), Refresh);

    protected void OnClick(Button? button, Action action) => Listen(button, nameof(Button.Clicked), () =>
    {
        Manager.SoundManager.PlayClickSound();
        action();
    });

    protected void Refuse(string term) => Manager.UiManager.NotifyManager.ShowBad(term.ToLocalized(), this.NoticePlace());

    /// <summary>Says why a queued craft can't be taken back; false if it can.</summary>
    protected bool Refuses(RemoveFromQueueCheckResult answer)
    {
        if (answer != RemoveFromQueueCheckResult.Ok)
            Refuse(answer == RemoveFromQueueCheckResult.NoFreeSpace ? "ui_notify_inventory_is_full" : "ui_recipe_non_refundable");
        return answer != RemoveFromQueueCheckResult.Ok;
    }
}
