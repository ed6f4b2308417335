using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Home;

/// <summary>One level of the nexus, with the bonuses that it brings.</summary>
public sealed class NexusTreeLevelDescription(string id, RawNode node, References references) : Description(id)
{
    public Version Version { get; } = new(node.GetString("version"));

    public int Level { get; } = node.GetInt("level");

    public string LevelStr => Level.ToStringLookup();

    /// <summary>The progress bar marks this level.</summary>
    public bool Special { get; } = node.GetBool("special");

    public string Icon { get; } = node.GetAddress("icon");

    public IReadOnlyList<NexusTreePersistDescription> Persists { get; } =
        [.. node.GetStringList("persists").Select(persistId => references.NexusTreePersists[persistId])];
}
