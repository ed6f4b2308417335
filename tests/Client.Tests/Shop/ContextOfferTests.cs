/*
 * Checks which offer comes up at which moment of play. WriteDesign turns the table of kinds into a
 * game design, Start begins a game with it, and Watch notes in _shown the id of every pack that
 * the offer system reports. Expect then plays one moment, compares what was noted with what was
 * expected, and clears up for the next. The long first test is one session, so its steps depend on
 * the state that earlier steps leave behind. The others run sessions of their own, two of them
 * without the written design.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Input;
using static Murvel.Client.Tests.Shop.ShopTests;

namespace Murvel.Client.Tests.Shop;

/// <summary>The game itself has one offer. The fixture adds one of every other kind, named after it.</summary>
public sealed class ContextOfferTests
{
    /// <summary>
    /// This one id serves as building, collection and furniture in the design and in the play, so
    /// the offers written for it match the building that Start provides.
    /// </summary>
    private const string Site = "mur_collection_dovecote_0";
    private const string Backpack = "mur_backpack_2_common";
    /// <summary>
    /// Ends in a comma because WriteDesign puts more keys after it. Rows that add keys of their own
    /// must end in a comma too.
    /// </summary>
    private const string AtOnce = """ "trigger_on_offer_status_changed": true, "single_show": true, """;

    /// <summary>
    /// The first resource that the site collects. The design names it in tar_offer and wagon_offer,
    /// and AroundBuildings leaves it out of what it brings, so that the site still lacks it.
    /// </summary>
    private static readonly string Wood = TestContent.References.Buildings[Site].Collection!.Collections.Keys.First();

    /// <summary>
    /// Type is used three times: as the id of the context offer, as its type and as the id of its
    /// pack. That is why the ids in _shown can be compared with these names directly.
    /// </summary>
    private static readonly (string Type, string Keys)[] Kinds =
    [
        ("context_offer", """ "trigger_on_switch_level": true, "single_show": true, """),
        ("backpack_offer", """
            "trigger_on_exit_location": true, "single_show": true, "backpack": { "stack_id": "mur_backpack_3_common" },
            """),
        ("gathering_tools", """
            "trigger_on_exit_location": true, "single_show": true, "gathering_tools": { "stack_tag": "wood", "tool_tag": "none" },
            """),
        ("cold_offer", AtOnce), ("heat_offer", AtOnce), ("canyon_offer", AtOnce), ("canyon_offer_loose", AtOnce),
        ("stone_fall_offer", AtOnce), ("enemy_base", AtOnce), ("tar_offer", AtOnce), ("wagon_offer", AtOnce), ("pet_offer", AtOnce),
        ("shed_feeder", AtOnce), ("collection_shop_discount", AtOnce), ("invasion_failure", AtOnce),
        ("backpack_repair_durability_offer", AtOnce),
        ("abandoned_cart_offer", """ "trigger_when_nothing_on_screen_on_load": true, """),
        ("use_structure", AtOnce + """ "tool_ids": ["crowbar"], """),
        ("bridge_offer", AtOnce + $$""" "bridge": { "collection_id": "{{Site}}" }, """),
        ("collection", AtOnce + $$""" "collection": { "collection_id": "{{Site}}", "furniture_id": "{{Site}}" }, """),
        ("building_upgrade_offer", AtOnce + """ "building_upgrade": { "building_ids": ["mur_building_storage_wood_2"] }, """),
        ("stats_offer", AtOnce + """ "stats": { "stat": "strength", "level_range": [1, 9] }, """),
        ("first_recipe_item", AtOnce + """ "first_recipe_item": { "recipe_id": "mur_tools_axe_2" }, """),
        ("backpack_repair", AtOnce + $$""" "repair": { "stack_id": "{{Backpack}}" }, """),
        ("coins", AtOnce + """ "coins": { "balance_threshold": 5, "balance_recheck_delay": 1 }, """),
        ("egg_incubator", AtOnce + """ "egg_incubator": { "pet_egg_id": "mur_egg_fire_2" }, """),
        ("dialog_offer", AtOnce + """ "dialog_offer": { "dialog_ids": ["shop_v2"] }, """),
        ("catch_offer", AtOnce + """ "catch_offer": {}, """),
    ];

    /// <summary>
    /// Only Expect empties this list. A test that doesn't use Expect sees everything that was shown
    /// since Watch.
    /// </summary>
    private readonly List<string> _shown = [];

    [Fact]
    public void EachKindComesAtItsOwnMomentAndAtNoOther()
    {
        using var play = Start();
        var (offers, pets) = (play.Battle.ContextOffersController!, play.Player.Pets);
        // The two seconds pass while the arguments are evaluated, before the moment itself. An
        // offer that came up in that time would also be in _shown and fail this first check.
        Expect(play.Pass(2), () => offers.GatherFailed("tree"));
        Expect(play, () => offers.GatherFailed("brk_ore_stone_fall"), "stone_fall_offer");
        // The table lists only the crowbar under tool_ids, so a failure with a spoon must bring
        // nothing and the same failure with a crowbar must bring the offer.
        Expect(play, () => offers.UseStructureFailed("spoon", Site));
        Expect(play, () => offers.UseStructureFailed("crowbar", Site), "use_structure");
        Expect(play, () => play.Character.Temperature.SetLocation(-1000), "cold_offer");
        // Without the reset the cold would still be in force when the heat is set.
        play.Character.Temperature.ResetLocation();
        Expect(play, () => play.Character.Temperature.SetLocation(1000), "heat_offer");
        play.Character.Temperature.ResetLocation();
        Expect(play, play.Character.Stats.GetHardPointStat("strength")!.IncrementHardPoints, "stats_offer");
        // The design names mur_egg_fire_2, so the water egg checks that another egg is passed
        // over.
        Expect(play, () => pets.PetIncubator.CallPetAddedFromIncubatorDialog(play.References.PetEggs["mur_egg_water_2"]));
        Expect(play, () => pets.PetIncubator.CallPetAddedFromIncubatorDialog(play.References.PetEggs["mur_egg_fire_2"]), "egg_incubator");
        // The shop has to be closed again within the moment, because Expect wants the offer to be
        // the top window.
        Expect(play, () => play.OpenShop().Pass(0.3).Press(Key.Escape), "dialog_offer");
        Expect(play, () => play.Shop.ApplyNonTransaction(play.Pack("pack_stowaways")), "pet_offer");
        Expect(play, () => pets.Pets.GenerateCaughtPetModel(pets.Pets.AllPets[0].CharacterModel, null, "test"), "catch_offer");
        // The table sets a balance_threshold of 5, and SpendAll takes the balance down to 0.
        Expect(play, () => SpendAll(play), "coins");
        Expect(play, play.Player.CanyonChallengeModel.CancelWave, "canyon_offer_loose");
        Expect(play, play.Player.CanyonChallengeModel.FinishChallenge, "canyon_offer");
        AroundBuildings(play, offers);

        // One offer for each attempt to leave, in the order of the table.
        Expect(play, () => Assert.True(offers.ShowOfferOnSwitchLevel()), "context_offer");
        Expect(play, () => Assert.True(play.Battle.ShowOfferOnLocationLeave()), "backpack_offer");
        Expect(play, () => Assert.True(play.Battle.ShowOfferOnLocationLeave()), "gathering_tools");
        // The two offers for leaving a location were used up by the two attempts before, so a
        // third attempt finds nothing to show.
        Assert.False(play.Battle.ShowOfferOnLocationLeave());
    }

    [Fact]
    public void AnOfferThatStillWaitedWhenTheGameEndedComesAfterTheNextStart()
    {
        using var play = Start();
        // Offer is a function and not a variable, so the model is looked up again through the
        // player after the restart.
        Offer().SetActivated(true);

        // The flag has to survive the restart to bring up the dialog. Showing the offer then
        // clears it, which the next assertion checks.
        play.Restart().Window<ShopV2OfferPackDialog>();

        Assert.False(Offer().IsActivated);
        TarContextOfferModel Offer() => (TarContextOfferModel)play.Player.ContextOffersSystem.Models["tar_offer"];
    }

    [Fact]
    public void ATornBackpackIsMendedByTheOfferThatGreetsThePlayer()
    {
        using var play = Start();
        // The backpack is worn and torn before the restart, so the offer has to find the damage in
        // the state that was loaded.
        play.Character.Equip.Add(play.NewStack(Backpack));
        ((DurabilityInventoryStack)play.Character.Equip.GetStack(Backpack)!).Durability = 0;

        var offer = play.Restart().Window<ShopV2OfferPackDialog>();
        Assert.True(play.Picture("offer_backpack_repair").Shows("40 cells torn"));
        play.Click(Price(offer)).Window<ShopV2BackpackRepairResultDialogController>();

        Assert.True(play.Shows("40 cells mended"));
        Assert.Equal(1, ((DurabilityInventoryStack)play.Character.Equip.GetStack(Backpack)!).NormalizedDurability);
    }

    [Fact]
    public void AFallInAnInvasionIsAnsweredOnWaking()
    {
        using var play = Watch(PlaySession.InMidGame(options: new() { Design = WriteDesign() }));
        play.Invade();

        play.Character.Stats.Health.Kill();
        play.Pass(3).Click(play.BattleUi.DeathScreenController.Container.ReviveButton);
        // The offer must not push in front of the invasion's closing dialog. Three seconds with
        // that dialog open show nothing, and only Escape makes room for the offer.
        play.UntilDone(() => play.TopWindow?.DialogId == "invasion_complete").Pass(3);
        Assert.Empty(_shown);

        play.Press(Key.Escape).Window<ShopV2OfferPackDialog>();
        Assert.Contains("invasion_failure", _shown);
    }

    [Fact]
    public void TheFirstFallBringsAParcelOnWakingAndTheSecondNone()
    {
        // No design is passed here, so this runs on the offers of the game itself.
        using var play = PlaySession.AtHome(static world => world.Player.SetLevel(50));
        var offer = DieAndWake(play.Pass(2)).Window<ShopV2OfferPackDialog>();
        // Counted before the purchase, because only the difference of 5 matters and the inbox may
        // already hold some tonics.
        var had = InInbox(play, "mur_consumable_heal_tonic_3");
        play.Click(Price(offer)).Pass(0.4);
        Assert.True(play.TopWindow is ShopV2ResultDialogController or ShopV2PurchaseReceivedDialog);
        Assert.Equal(had + 5, InInbox(play, "mur_consumable_heal_tonic_3"));

        // Escape closes the result of the purchase first, since the check at the end wants no
        // window at all.
        Assert.Null(DieAndWake(play.Press(Key.Escape).Skip(700)).Pass(3).TopWindow);

        // Right on arrival, when the offers are still waiting for an empty screen.
        static PlaySession DieAndWake(PlaySession play)
        {
            play.Travel("home_to_field").Character.Stats.Health.Kill();
            Assert.Null(play.Pass(4).TopWindow);
            return play.UntilArrived(it => it.Click(it.BattleUi.DeathScreenController.Container.ReviveButton));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoArrivesInTheHeatSoonGetsSomethingCoolAndWhoFightsThereOnLeaving(bool fights)
    {
        using var play = Watch(PlaySession.AtHome(static world => world.SetStoryLevel(50)).Pass(2));
        var foe = fights ? play.SpawnStill(HudMoves.Tripod, new(1.2f, 0, 0)) : null;
        foe?.Model.States.Agro.Activate();
        // Without a fight foe is null, and the same line then waits until the player has no
        // target.
        play.Until(() => play.Targets.EnemyTarget == foe);

        play.Player.ContextOffersSystem.Models["offer_heat"].SetTriggerDelayed();
        play.Character.Temperature.SetLocation(1000);
        // After five seconds in the heat the peaceful player has a window open, while the fighting
        // one must still have none.
        Assert.Equal(fights, play.Pass(5).TopWindow is null);

        foe?.Model.Stats.Health.Kill();
        play.Until(() => play.Targets.EnemyTarget is null);
        // With the foe gone, the offer that was held back comes on leaving. In the peaceful case
        // it was already shown, so leaving brings nothing, and either way _shown holds it once.
        Assert.Equal(fights, play.Battle.ShowOfferOnLocationLeave());
        Assert.Equal(["offer_heat"], _shown);
        play.Pass(0.4).Picture("offer_gift");
    }

    private static void SpendAll(PlaySession play)
    {
        // Five donuts come first, so at least one is spent even if the player had none. The loop
        // then pays one at a time until the balance is 0.
        play.Player.ApplyTransactionReceipt(play.References.CoinDefinitions["earn_coin_soft_5"]);
        while (Donuts(play) > 0)
            play.Player.ApplyTransactionReceipt(play.References.CoinDefinitions["spend_coin_soft_1"]);
        // Matches the balance_recheck_delay of 1 in the table. The 0.3 that Expect passes would be
        // too short on its own.
        play.Pass(1);
    }

    private void AroundBuildings(PlaySession play, BattleContextOffersController offers)
    {
        var site = play.Provide(Site);
        // One visit to the site brings four offers at once.
        Expect(play, () => Visit(new CollectionDialogContext(site, play.Place)),
            "bridge_offer", "collection", "collection_shop_discount", "wagon_offer");
        // With the chests empty and Wood left out of the loop, the resource that tar_offer names
        // stays missing while the others arrive.
        play.Place.Buildings.Get<ContainerBuildingModel>().ToList().ForEach(chest => chest.Inventories.ClearCells());
        foreach (var (id, amount) in site.Collection!.Description.Collections.Where(item => item.Key != Wood))
            Expect(play, () => site.Collection.Add(id, amount, [play.NewStack(id, amount)]), "tar_offer");

        var shed = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_shed_chicken_1");
        // The visit counts only once the shed is waiting for food, so the test has to let it get
        // that far first.
        play.Until(() => shed.Workbench is ShedWorkbench { IsWaitingForFood: true });
        Expect(play, () => Visit(new WorkbenchCraftDialogContext("craft", shed, play.Place)), "shed_feeder");
        var store = play.Provide("mur_building_storage_wood_1");
        // Starting the upgrade must bring nothing. The building that comes back replaces store, so
        // that the next call completes the upgrade on the current one.
        Expect(play, () => store = play.Place.BuilderWriter.UpgradeBuilding(store, skipConstructionTime: false));
        Expect(play, () => play.Place.BuilderWriter.UpgradeBuilding(store, skipConstructionTime: true), "building_upgrade_offer");

        shed.SetBroken(true);
        // Called outside Expect, but _shown is already cleared, so an offer shown here would count
        // in the check below. The spoon brought nothing earlier, which leaves the destroyed shed
        // as the reason for enemy_base.
        offers.BuildingDestroyed(shed);
        Expect(play, () => offers.UseStructureFailed("spoon", Site), "enemy_base");

        void Visit(DialogContext window) => play.Open(window).Pass(0.3).Press(Key.Escape);
    }

    /// <summary>
    /// The ids must be given in alphabetical order, because _shown is sorted before the comparison.
    /// With no ids, the moment must show nothing and leave no offer on top. The list is cleared
    /// before the dialogs close, so an offer that closing sets off counts toward the next call.
    /// </summary>
    private void Expect(PlaySession play, Action moment, params string[] offers)
    {
        moment();
        play.Pass(0.3);
        Assert.Equal(offers, _shown.Order());
        Assert.Equal(offers.Length > 0, play.TopWindow is ShopV2OfferPackDialog);
        _shown.Clear();
        play.Game.DialogsManager.CloseAllDialogs();
    }

    /// <summary>
    /// The story level is the one that the site's upgrade recipe requires. The site is provided
    /// before the restart, so the game starts up with it in place, and Watch comes last to listen
    /// to the player of the restarted game.
    /// </summary>
    private PlaySession Start()
    {
        var play = PlaySession.AtHome(
            world => world.SetStoryLevel(TestContent.References.Buildings[Site].UpgradeRecipe!.RequiredMinBpLevel), new() { Design = WriteDesign() });
        play.Provide(Site);
        return Watch(play.Restart());
    }

    private PlaySession Watch(PlaySession play)
    {
        play.Player.ContextOffersSystem.OnOfferShow += (pack, _, _) => _shown.Add(pack.Description.Id);
        return play;
    }

    private static string WriteDesign()
    {
        const string Timer = """ "offer_timer": { "relative_now": true, "offset": 600 } """;
        const string Repair = """ "type": "offerdurabilityrepair", "result_dialog": "backpackrepair" """;
        // For pet_offer this gives "pet_offer": { the two keys of AtOnce, "type": "pet_offer",
        // "scenes": ["battle"], and the timer }. The raw strings take two braces for a value, so
        // single ones stay JSON.
        var offers = Kinds.Select(
            kind => $$""" "{{kind.Type}}": { {{kind.Keys}} "type": "{{kind.Type}}", "scenes": ["battle"], {{Timer}} } """);
        // A free pack for each kind under the same id. Only backpack_repair_durability_offer
        // differs, with a repair type and a result dialog of its own.
        var packs = Kinds.Select(kind => $$"""
            "{{kind.Type}}": {
              {{(kind.Type == "backpack_repair_durability_offer" ? Repair : "\"type\": \"offer\"")}},
              "dialog": "offer", "slot_id": "offers", "name": "shop_first_fall_name", "payment": { "type": "free" },
              "basket_ids": ["tonics_1"], "select_items_on_init": true, "limit": 1
            }
            """);
        // Four kinds also need an entry under offer_generators. The key "x" there must match the
        // key in the two price tables at the end.
        return $$"""
            {
              "context_offers": { {{string.Join(',', offers)}} },
              "shop_v2_packs": { {{string.Join(',', packs)}} },
              "offer_generators": {
                "tar_offer": { "tar_offer": {
                  "collection_id": "{{Site}}", "location_of_collection": "home", "stack_id": "{{Wood}}",
                  "item2": { "stack_id": "mur_tools_axe_1" }, "item3": { "stack_id": "mur_tools_pickaxe_1" }
                } },
                "wagon_offer": { "wagon_offer": { "collection_id": "{{Site}}", "ingredients": { "{{Wood}}": 1 } } },
                "pet_offer": { "pet_offer": { "pet_price_table_id": "x", "from_shop": true } },
                "backpack_repair_durability_offer": { "backpack_repair_durability_offer": { "price_table": "x" } }
              },
              "pet_price_table": { "x": [{ "proto_pet_id": "murvel_dog_1", "transaction_id": "murvel_small_a" }] },
              "backpack_repair_durable_price_table": { "x": [{ "backpack_id": "{{Backpack}}", "transaction_id": "murvel_small_a" }] }
            }
            """;
    }
}
