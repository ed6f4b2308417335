/*
 * Works in two steps: when the recipe window is hidden and the model accepts the recipe, an empty
 * screen is requested, and the answer to that request enables the offer.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a recipe was learned that can't be crafted yet.</summary>
[TypeKey<ContextOfferController>("first_recipe_item")]
public sealed class FirstRecipeItemContextOfferController(FirstRecipeItemContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly FirstRecipeItemContextOfferModel _model = model;

    public override void Init() =>
        Listen(Player.ContextOffersSystem, nameof(ContextOffersSystem.OnHideRecipeUpdateDialog), (string recipeId) =>
        {
            if (_model.Check(recipeId) && CanBeEnabled)
                RequestEmptyScreen();
        });

    /// <summary>
    /// Tests nothing again, as the conditions were met at the request.
    /// </summary>
    public override void WhenNothingOnScreenOnRequest() => SetEnabled();
}
