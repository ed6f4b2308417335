/*
 * Walks the player's shop inbox and stops at the first item whose id equals the configured one. An
 * empty inbox gives false, and the entity is ignored.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An item waits in the player's inbox.</summary>
[TypeKey<IRequirement>("inbox_item_exists")]
public sealed class InboxItemExistsRequirement(RawNode node) : Requirement(node)
{
    private readonly string _itemId = node.GetString("item");

    public override bool Check(IEntity entity, World world)
    {
        foreach (var item in world.Player.ShopInbox.Items)
        {
            if (item.Id == _itemId)
                return true;
        }

        return false;
    }
}
