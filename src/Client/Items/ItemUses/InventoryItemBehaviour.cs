using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>What happens when an item is used. The "type" of the item's use in the design data chooses the class.</summary>
[TypeFamily(typeof(GameManager))]
public abstract class InventoryItemBehaviour(GameManager manager)
{
    protected GameManager Manager => manager;

    protected World World => manager.RunningWorld;

    protected Player Player => World.Player;

    protected BattleController? Battle => manager.BattleController;

    /// <summary>The term that tells why it can't be used; null if it can.</summary>
    public virtual string? GetRefusal(ItemUse use) => null;

    /// <summary>From a window, after <see cref="GetRefusal"/> has let it pass; true if it was used.</summary>
    public virtual bool UseInteractively(ItemUse use) => true;

    /// <summary>From a quick slot, or by a character's own will.</summary>
    public virtual void UseNonInteractively(ItemUse use)
    {
    }

    /// <summary>Uses up one.</summary>
    /// <param name="use">Of what.</param>
    /// <param name="subSource">For statistics.</param>
    /// <param name="reason">For statistics.</param>
    protected void Consume(ItemUse use, string subSource = "", string reason = "consume")
    {
        if (!use.IsStillThere)
            return;

        manager.AnalyticsManager.SendResourceSpend(use.Stack.Id, reason, 1, "consume", subSource);
        Take(use.Cell, use.Stack, 1);
    }

    protected static void Take(IInventoryCell cell, IInventoryStack stack, int amount)
    {
        if (stack.GetAmount() > amount)
            stack.ChangeAmount(-amount);
        else
            cell.Remove();
    }

    /// <summary>Puts what a use has made beside the item; what finds no room waits in the inbox.</summary>
    protected void Deliver(ItemUse use, IInventoryStack made)
    {
        var (first, second) = use.Inventories == use.Character.Equip
            ? (use.Character.Inventories, null)
            : (use.Inventories, use.SideInventories ?? use.Character.Inventories);
        if (!first.Add(made) && second?.Add(made) != true && use.Character.IsPlayer)
            Player.ShopInbox.Add(made, ShopV2InboxItemType.Default);
    }

    /// <summary>Shows at the cell that one was used, and lets it be heard.</summary>
    protected void NotifyHud(ItemUse use)
    {
        manager.UiManager.NotifyManager.ShowSimple($"-1 {use.Item.GetName(Player.BattlepassLevel).ToLocalized()}", use.Position);
        manager.SoundManager.PlaySound(use.Item.SoundUse);
    }

    protected bool ConsumeAndNotify(ItemUse use)
    {
        Consume(use);
        NotifyHud(use);
        return true;
    }
}

/// <summary>A behaviour that needs what the design data says of the item's use.</summary>
public abstract class InventoryItemBehaviour<TDescription>(GameManager manager) : InventoryItemBehaviour(manager)
    where TDescription : InventoryItemBehaviourDescription
{
    protected static TDescription Describe(ItemUse use) =>
        use.Item.UseBehaviour as TDescription ?? throw new ArgumentException($"'{use.Item.Id}' has no {typeof(TDescription).Name}.");
}
