using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>What players fight from some level on. All programmes have the same creatures in the same waves, only of other levels.</summary>
public sealed class CanyonChallengeProgrammeDescription(RawNode node)
{
    public int FromLevel { get; } = node.GetInt("from_level");

    public IReadOnlyList<string> PresetIds { get; } = node.GetStringList("preset_ids");
}
