using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An expiring counter has room for so much more below a cap.</summary>
[TypeKey<IRequirement>("expiring_resource")]
public sealed class ExpiringResourceRequirement(RawNode node) : Requirement(node)
{
    private readonly string _resource = node.GetId<ResourceDescription>("resource");
    private readonly int _amount = node.GetInt("amount");
    private readonly int _maxAmount = node.GetInt("max_amount");

    public override bool Check(IEntity entity, World world) => _maxAmount - (int)world.Player.Resources[_resource].Amount >= _amount;
}
