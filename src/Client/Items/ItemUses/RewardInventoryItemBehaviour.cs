using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Gives a reward.</summary>
[TypeKey<InventoryItemBehaviour>("reward")]
public sealed class RewardInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<RewardInventoryItemBehaviourDescription>(manager)
{
    public override bool UseInteractively(ItemUse use)
    {
        var gain = use.TakeReward(World) is StaticResourceRewardResult resource
            && World.References.ResourceViewDescriptions.TryGetValue(resource.ResourceId, out var view)
                ? $", +{resource.Amount} {view.Name.ToLocalized()}"
                : "";
        NotifyHud(use, gain);
        return true;
    }
}
