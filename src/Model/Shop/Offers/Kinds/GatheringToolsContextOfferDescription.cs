/*
 * Reads the tags and thresholds that the gathering tools model compares with the player's
 * belongings and surroundings.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the player must have gathered, and what must be left, for tools to be offered.</summary>
[TypeKey<ContextOfferDescription>("gathering_tools")]
public sealed class GatheringToolsContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Items with this tag are summed near the player and must come to at least StackAmount.
    /// </summary>
    public string StackTag { get; } = node.GetNode("gathering_tools").GetString("stack_tag");
    public int StackAmount { get; } = node.GetNode("gathering_tools").GetInt("stack_amount");
    /// <summary>
    /// Used twice by the model: no item with this tag may be at hand, and only resources that name
    /// it as their tool count towards ResourcesLeft.
    /// </summary>
    public string ToolTag { get; } = node.GetNode("gathering_tools").GetString("tool_tag");
    public int ResourcesLeft { get; } = node.GetNode("gathering_tools").GetInt("resources_left");
    /// <summary>
    /// A minimum of empty, unbroken cells in the character's own inventories.
    /// </summary>
    public int EmptyCellCount { get; } = node.GetNode("gathering_tools").GetInt("empty_cell_count");
}
