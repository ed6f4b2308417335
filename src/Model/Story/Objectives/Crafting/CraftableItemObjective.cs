using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>An objective about items that may have to be crafted first.</summary>
public abstract class CraftableItemObjective(RawNode node, References references) : ItemObjective(node, references)
{
    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    /// <summary>The recipe of the item, if the filter lists exactly one and that can be crafted.</summary>
    public RecipeDescription? Recipe => Filter.StackIds is [var stackId] ? Recipes.GetValueOrDefault(stackId) : null;

    private Descriptions<RecipeDescription> Recipes { get; } = references.Recipes;
}
