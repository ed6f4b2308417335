/*
 * Empties the storage of pet food, opens a feeder and buys the sack of berries offered there,
 * checking the goods, the price and that the offer goes away.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Shop;

public sealed class FeederOfferTests
{
    private const string Berry = "mur_consumable_primary_berry_1";

    [Theory]
    [InlineData("shed_chicken")]
    [InlineData("workshop_feeder")]
    public void WithoutBerriesASackOfThemIsOfferedInPlaceOfTheButtons(string partOfId)
    {
        using var play = ShopTests.Rich(donuts: 100);
        var donuts = ShopTests.Donuts(play);
        // The feeder opens with other food if there is any.
        var foods = play.References.Recipes.Values.Where(static recipe => recipe.CheckType(RecipeType.PetFood)).Select(static recipe => recipe.ResultId);
        // Several recipes may give the same food, hence Distinct. The berry is appended in case no
        // recipe makes it, and the inbox is left alone.
        foreach (var food in foods.Append(Berry).Distinct())
            play.Storage.RemoveStackAmount(food, play.Storage.StackAmount(food), allowPayFromInbox: false);
        play.Open(WorkbenchWindows.CreateContext(play.BuildingLike<WorkbenchBuildingModel>(partOfId), play.Place)).Pass(0.5);
        var offer = Assert.Single(play.TopWindow!.Owner.Down<InAppPayButtonFeeder>());

        play.Picture($"offer-{partOfId}").Click(offer.Owner.Down<Button>()[0]).Pass(0.5);
        // A confirmation may or may not come up, so Enter is pressed only if it did.
        if (play.TopWindow is ModalDialogController)
            play.Press(Key.Enter).Pass(0.5);

        // The berries started at 0, so 20 is exactly one sack, paid with 10 donuts.
        Assert.Equal((20, donuts - 10), (play.Storage.StackAmount(Berry), ShopTests.Donuts(play)));
        Assert.False(offer.Owner.ActiveSelf);
    }
}
