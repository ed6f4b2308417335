using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Starts a cooldown: the resource holds the timestamp of its end, for a <see cref="CooldownResourceRequirement"/>.</summary>
[TypeKey<IReward>("cooldown_static_resource")]
public sealed class CooldownStaticResourceReward(RawNode node) : ActionReward(node)
{
    public string ResourceId { get; } = node.GetWritableResourceId();

    /// <summary>Seconds.</summary>
    public int Period { get; } = node.GetInt("period");

    protected override void Apply(IEntity entity, World world) => world.Player.Resources[ResourceId].Amount = world.TsNow.Now + Period;
}
