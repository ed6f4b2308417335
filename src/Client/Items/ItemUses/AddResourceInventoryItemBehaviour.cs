/*
 * Adds the resource at once, then shows the notice, whose item name comes from the stack kept in
 * the use, not from what the cell holds now.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Gives some of a resource, such as energy.</summary>
[TypeKey<InventoryItemBehaviour>("add_resource")]
public sealed class AddResourceInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<AddResourceInventoryItemBehaviourDescription>(manager)
{
    public override bool UseInteractively(ItemUse use)
    {
        use.AddResource(World);
        NotifyHud(use);
        return true;
    }
}
