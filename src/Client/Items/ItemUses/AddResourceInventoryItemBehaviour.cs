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
        var description = Describe(use);
        var resource = Player.Resources[description.ResourceId];
        var room = resource is RecoveryResource limited ? Math.Max(0, (int)(limited.MaxAmount - limited.Amount)) : description.Amount;
        resource.Amount += Math.Min(description.Amount, room);
        return ConsumeAndNotify(use);
    }
}
