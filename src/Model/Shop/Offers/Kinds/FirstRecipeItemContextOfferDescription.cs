/*
 * Holds the id of the one recipe that can bring the offer, for the model to compare with.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The recipe whose first item is offered.</summary>
[TypeKey<ContextOfferDescription>("first_recipe_item")]
public sealed class FirstRecipeItemContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Kept as an id; the model looks up the recipe itself when it needs the ingredients.
    /// </summary>
    public string RecipeId { get; } = node.GetNode("first_recipe_item").GetId<RecipeDescription>("recipe_id");
}
