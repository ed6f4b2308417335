using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Adds to a resource, and asks for an explaining window when the player had none of it.</summary>
// Unused: nothing that is gathered is a resource.
[TypeKey<IReward>("static_resource_with_notify")]
public sealed class StaticResourceWithNotifyReward(RawNode node) : StaticResourceReward(node)
{
    private readonly string _dialogHeader = node.GetTerm("dialog_header");
    private readonly string _dialogText = node.GetTerm("dialog_text");

    public override IRewardResult Award(IEntity entity, World world)
    {
        var resource = world.Player.Resources[Resource];
        var before = resource.Amount;
        resource.Amount = before + Amount;
        return new StaticResourceWithNotifyRewardResult(Type, Resource, Amount, _dialogHeader, _dialogText, showNotify: before == 0);
    }
}
