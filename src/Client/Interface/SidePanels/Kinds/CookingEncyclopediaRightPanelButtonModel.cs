/*
 * Sets the badge to the number of new consumed food items. It counts once when the button appears
 * and again whenever the food statistic raises Watched, until hiding ends the subscription.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Counts the dishes that are new in the cookbook.</summary>
[TypeKey<RightPanelButtonModel>("cooking_encyclopedia")]
public sealed class CookingEncyclopediaRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    protected override void OnShow()
    {
        ListenWhileShown(Player.Cooking.FoodStatistic, nameof(FoodStatisticModel.Watched), Count);
        Count();
    }

    private void Count() => Notify.Set(Player.Cooking.FoodStatistic.GetNewConsumedFoodItemsCount());
}
