/*
 * Compares enum values by their numbers, so the order of QualityType's members decides what counts
 * as at least the level; the level itself passes.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The graphics quality is at least a level.</summary>
[TypeKey<IRequirement>("quality")]
public sealed class QualityRequirement(RawNode node) : Requirement(node)
{
    private readonly QualityType _level = node.GetEnumStrict<QualityType>("level");

    public override bool Check(IEntity entity, World world) => world.Providers.QualitySettings.CurrentQualityType >= _level;
}
