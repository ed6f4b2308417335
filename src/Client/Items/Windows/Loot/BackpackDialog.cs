using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>A window beside the backpack. It has rules for moving stacks for as long as it is shown.</summary>
public abstract class BackpackDialog<TContext> : DialogPanelController where TContext : DialogContext
{
    public override bool RequireBackpack => true;

    protected TContext Context { get; private set; } = null!;

    /// <summary>Set in <see cref="DialogController.OnShow"/>; it is disposed when the window hides.</summary>
    protected InventoryDragDropHandler? DragDropHandler { get; set; }

    protected World World => _manager.RunningWorld;

    protected IInventories Own => World.Player.Character.Inventories;

    protected override bool TrySetContext(DialogContext context)
    {
        if (context is not TContext own)
            return false;
        Context = own;
        return true;
    }

    protected override void OnHide()
    {
        DragDropHandler?.Dispose();
        DragDropHandler = null;
    }

    protected void WhenChanged(IInventories? inventories, Action action) =>
        ListenWhileShown(inventories, nameof(IInventories.InventoryChanged), (IInventories _) => action());
}
