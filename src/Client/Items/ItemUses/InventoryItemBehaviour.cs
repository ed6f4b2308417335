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

    /// <summary>Shows at the cell that it was used, and lets it be heard.</summary>
    protected void NotifyHud(ItemUse use) => NotifyHud(use, $"-1 {use.Item.GetName(Player.BattlepassLevel).ToLocalized()}");

    protected void NotifyHud(ItemUse use, string text)
    {
        UiNotifyHudController.ShowAt(manager, text, use.Position);
        manager.SoundManager.PlaySound(use.Item.SoundUse);
    }
}

/// <summary>A behaviour that needs what the design data says of the item's use.</summary>
public abstract class InventoryItemBehaviour<TDescription>(GameManager manager) : InventoryItemBehaviour(manager)
    where TDescription : InventoryItemBehaviourDescription
{
    protected static TDescription Describe(ItemUse use) => use.Describe<TDescription>();
}
