using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Playing.Visits;
using Murvel.Worlds;

namespace Murvel.Playing.Endurance;

/// <summary>
/// Gathers, crafts, stows, hatches, buys and travels through the game's own windows. Apart from fibre it only turns one thing into
/// another at a known price, so its books have to balance whatever happens.
/// </summary>
public sealed class Busybody(PlaySession play)
{
    public const string Wood = "mur_resourse_primary_wood_1", Fiber = "mur_resourse_primary_fiber_1", Axe = "mur_tools_axe_1";
    public const string Tonic = "mur_consumable_heal_tonic_3", Egg = "mur_egg_earth_2";
    public const string DonutPack = "pack_donuts_50", TonicPack = "pack_tonics_3";
    public const int StartGold = 30_000;

    /// <summary>Each begins and ends without a window. Those that need the home go there.</summary>
    public Action[] Errands => [Gather, Craft, Stow, TendIncubator, BuyDonuts, BuyTonics, Travel];

    public static PlaySession Begin(PlayOptions? options = null) => PlaySession.AtHome(Furnish, options).GiveGold(StartGold);

    public void Gather() => play.StandAt(play.Resource("object_fiber_1")).Hold(Key.E, 0.2).Pass(2);

    public void Craft()
    {
        if (play.Bag.EmptyCellsCount() < 3)
            Stow();
        play.Press(Key.G).Window<CraftDialog>();
        play.Click(play.All<RecipeTile>().First(static tile => tile.Recipe?.Id == Axe)).Press(Key.E).Pass(1.5);
        Close();
    }

    public void Stow()
    {
        GoHome();
        Use<LootDialog>(play.Place.Buildings.Get<ContainerBuildingModel>().MaxBy(static chest => chest.Inventories.EmptyCellsCount())!);
        while (CharacterModel.FindCellWithStackId(play.Bag, Axe) is { } cell && play.Carried(Axe) is var had)
        {
            if (play.DoubleClick(play.ViewOf(cell)).Pass(0.5).Carried(Axe) == had)
                break;
        }

        Close();
    }

    /// <summary>Puts an egg in; or waits for the one that is there, and takes the murvel out.</summary>
    public void TendIncubator()
    {
        GoHome();
        var building = play.WorkbenchOf<IncubatorWorkbench>();
        if (building.Workbench.IsProducing())
            play.Skip(building.Workbench.GetFirstItemRecipeTime()).Pass(1.5);
        Use<IncubatorDialog>(building);
        if (building.Workbench.HasOutput())
            play.Click("takeEgg");
        else if (play.Carried(Egg) > 0)
            play.Click(play.All<EggCellController>().Single(static cell => cell.RecipeDescription.ResultId == Egg)).Press(Key.V);
        play.Pass(1.5);
        Close();
    }

    public void BuyDonuts() => Buy(ShopViews.Bank, DonutPack);

    public void BuyTonics() => Buy("supplies", TonicPack);

    /// <summary>The companion comes along.</summary>
    public void Travel()
    {
        play.Press(Key.Digit1).Pass(1).Travel(play.Battle.IsHome ? "home_to_field" : "field_to_home").Pass(1);
        Close();
    }

    private static void Furnish(TestWorld world)
    {
        world.SetStoryLevel(MidGame.Level);
        world.Player.SetLevel(MidGame.Level);
        foreach (var id in (string[])["functional_incubator_2", "house_earth_3", "house_earth_3", "storage_chest_3", "storage_chest_3"])
            world.PlaceNearNexus("mur_building_" + id);
        world.Bag.ClearCells();
        world.Wear("mur_backpack_3_common");
        world.Wear(Axe); // Or the first that is made would be put on, not stowed.
        world.Give(Wood, 200);
        world.Give("mur_resourse_primary_stone_1", 200);
        world.Give(Egg, 8);
        world.Pocket.TrySetInPocketAndCurrentPet(world.GivePet("lynx_1"));
    }

    private void Buy(string tab, string packId)
    {
        play.OpenShop(tab).Pass(0.4);
        if (play.All<ShopV2PackController>().Find(card => card.Pack?.Description.Id == packId) is { } card
            && card.Pack!.IsAvailableForPurchase())
            play.Click(card.Owner.Down<ShopV2PayButtonController>().Single()).Pass(1);
        Close();
    }

    private void GoHome()
    {
        if (!play.Battle.IsHome)
            Travel();
    }

    private void Use<T>(BuildingModel building)
        where T : DialogController =>
        play.StandAt(play.Builder.GetBuildingController(building)!).Press(Key.E).Window<T>();

    private void Close()
    {
        WindowVisit.CloseAll(play);
        play.Pass(0.5);
    }
}
