/*
 * Serves as the base for conditions on items in the place that source picks. The sealed Holds
 * rejects the shop inbox for anyone but the player and otherwise leaves the answer to HasItems,
 * where subclasses can count with AmountOf.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Asks for items in one of a character's places.</summary>
public abstract class ItemCondition : OwnerCondition
{
    public Source source = Source.Both;

    public enum Source
    {
        Equip,
        Inventory,
        Both,
        PlayerShopInbox,
    }

    protected sealed override bool Holds(CharacterModel character) =>
        source == Source.PlayerShopInbox && !character.IsPlayer
            ? this.Reject($"BehaviorDesigner: {GetType().Name} PlayerShopInbox is valid only for player")
            : HasItems(character);

    protected abstract bool HasItems(CharacterModel character);

    /// <summary>
    /// The inbox count comes from the player whatever character is passed, which is why Holds
    /// guards that case first. With 2 equipped and 3 in the inventories, Both gives 5.
    /// </summary>
    protected int AmountOf(CharacterModel character, string itemId) => source switch
    {
        Source.Equip => character.Equip.StackAmount(itemId),
        Source.Inventory => character.Inventories.StackAmount(itemId),
        Source.Both => character.Equip.StackAmount(itemId) + character.Inventories.StackAmount(itemId),
        Source.PlayerShopInbox => Context.Player.ShopInbox.GetStackAmount(itemId),
        _ => 0,
    };
}
