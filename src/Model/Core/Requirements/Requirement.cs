using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The base of all requirement kinds.</summary>
public abstract class Requirement(RawNode node) : IRequirement
{
    public string Type { get; } = node.GetString("type");

    public abstract bool Check(IEntity entity, World world);
}
