/*
 * Turns the sound ids in a config node into AudioView objects while it is constructed, so
 * References.AudioViews must be filled first.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The sounds of the buildings of one material.</summary>
public sealed class BuildingSoundsView(string id, RawNode node, References references) : Description(id)
{
    /// <summary>
    /// The single sound is optional and null without its key, unlike the lists below.
    /// </summary>
    public AudioView? LootSound { get; } = node.ContainsKey("loot_sound") ? references.AudioViews[node.GetString("loot_sound")] : null;

    public IReadOnlyList<AudioView> BuildSound { get; } = Sounds(node, "build_sounds", references);

    public IReadOnlyList<AudioView> UpgradeSound { get; } = Sounds(node, "upgrade_sounds", references);

    public IReadOnlyList<AudioView> DestroySound { get; } = Sounds(node, "destroy_sounds", references);

    public IReadOnlyList<AudioView> RepairSound { get; } = Sounds(node, "repair_sounds", references);

    /// <summary>
    /// Keeps the config's order and repeats, and the spread runs the query at once, not on first
    /// use.
    /// </summary>
    private static AudioView[] Sounds(RawNode node, string key, References references) =>
        [.. node.GetStringList(key).Select(soundId => references.AudioViews[soundId])];
}
