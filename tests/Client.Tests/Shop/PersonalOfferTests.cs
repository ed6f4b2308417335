/*
 * Asks the offer manager for a personal offer before and after a workbench upgrade, and reads the
 * resulting pack from the shop model. The first request must bring nothing, the second a dialog
 * with three stacks.
 */
using Murvel.Client.Shop;

namespace Murvel.Client.Tests.Shop;

/// <summary>What the game's own server offers to one player at one moment.</summary>
public sealed class PersonalOfferTests
{
    [Fact]
    public void ANewWorkbenchBringsMaterialsForItOnceAWeek()
    {
        using var play = PlaySession.InMidGame();
        var (offers, shop) = (play.Game.ServerOfferManager!, play.Player.ShopV2Model);
        play.Game.Scope.Enter();
        offers.TryShowPersonalOffer();
        play.Pass(2);
        Assert.Null(shop.GetActualPackOrNull("brk2_personal_offer"));

        play.Game.AnalyticsManager.SendBuildingUpgrade("mur_construction_workshop_healworkbench_3", 3);
        offers.TryShowPersonalOffer("workbench_upgrade");
        play.UntilDone(() => play.TopWindow is ShopV2OfferPackDialog).Pass(0.5).Picture("personal offer");
        // Ingredients are gathered over all recipes of the bench, so goods may belong to different
        // recipes.
        var made = play.References.Workbenches["mur_building_workshop_healworkbench_5"].Recipes.SelectMany(static recipe => recipe.Ingredients.Keys).ToHashSet();
        var goods = shop.GetActualPackOrNull("brk2_personal_offer")!.GetResultItems();
        Assert.Equal(3, goods.Count);
        Assert.All(goods, item => Assert.Contains(Assert.IsType<Model.Shop.ShopV2StackItemModel>(item).StackId, made));
        // Once an offer has come, another can't be requested straight away.
        Assert.False(offers.CanRequestPersonalOffer());
    }
}
