/*
 * Reads the look, texts and sounds of a building tier from its node, with the sound set looked up
 * in References during construction.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How a tier of a building looks, sounds and is called.</summary>
public sealed class BuildingViewDescription(RawNode node, References references)
{
    public string Prefab { get; } = node.GetAddress("prefab");

    public string Name { get; } = node.GetTerm("name");

    public string Description { get; } = node.GetTerm("description");

    public string Sprite { get; } = node.GetAddress("sprite");

    public string LootTitleSprite { get; } = node.GetAddress("title_icon");

    public string DestructToolIcon { get; } = node.GetAddress("destruct_tool_icon");

    public string UpgradeDescription { get; } = node.GetTerm("upgrade_description");

    /// <summary>
    /// The second argument is the default, so a node without the key shows its tier.
    /// </summary>
    public bool ShowTier { get; } = node.GetBool("show_tier", true);

    public BuildingSoundsView Sounds { get; } = references.BuildingSoundsViews[node.GetString("furniture_sounds")];

    /// <summary>
    /// Builds a new list on each call, and an empty Prefab gives an empty list instead of a blank
    /// address.
    /// </summary>
    public List<string> GetAllPossiblePrefabs() => Prefab.Length > 0 ? [Prefab] : [];
}
