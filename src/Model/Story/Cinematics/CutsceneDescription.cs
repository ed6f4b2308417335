using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One cutscene of an object.</summary>
public sealed class CutsceneDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Its index among the playable assets of the object in the scene.</summary>
    public int PlayableAssetIndex { get; } = node.GetInt("playable_asset_index");
}
