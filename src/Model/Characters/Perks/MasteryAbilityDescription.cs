/*
 * Holds the settings of one mastery ability, read from its node at construction; the player's
 * level in it is kept elsewhere.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>One ability of the mastery tree.</summary>
public sealed class MasteryAbilityDescription(string id, RawNode node) : Description(id)
{
    /// <summary>
    /// CharacterMasteryAbilities finds abilities by this string, such as "critical_chance"; a type
    /// it doesn't ask for changes no stat there.
    /// </summary>
    public string Type { get; } = node.GetString("type");
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
    public string Sprite { get; } = node.GetAddress("sprite");
    public int MasteryTreeSortingOrder { get; } = node.GetInt("mastery_tree_sorting_order");

    /// <summary>The bonus per level of the ability.</summary>
    public double Value { get; } = node.GetDouble("value");

    public bool IsPercent { get; } = node.GetBool("is_percent");
}
