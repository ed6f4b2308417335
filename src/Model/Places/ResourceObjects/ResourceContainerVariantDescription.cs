using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A resource object for a range of levels. A bound below 1 is none.</summary>
public sealed class ResourceContainerVariantDescription(RawNode node)
{
    public int LevelMin { get; } = node.GetInt("level_min");
    public int LevelMax { get; } = node.GetInt("level_max");
    public string ResourceObjectId { get; } = node.GetId<ResourceObjectDescription>("resource_object_id");

    public bool MatchEnvironment(ResourceContainerEnvironment environment) =>
        (LevelMin < 1 || environment.Level >= LevelMin) && MatchEnvironmentPotential(environment);

    /// <summary>Whether it fits now or when the player has grown into it.</summary>
    public bool MatchEnvironmentPotential(ResourceContainerEnvironment environment) => LevelMax < 1 || environment.Level <= LevelMax;
}
