/*
 * Checks when a context offer may be shown and what its pack then sells. Most tests open a small
 * shop with one offer called x, built from JSON fragments by Open; others use offers of the game's
 * content. An offer goes through two steps, its conditions and then the attempt to show it, which
 * Show joins. Generated offers first need their own check, which looks for a backpack to repair or
 * a pet in need of a mate. Tests reload in between to prove that running offers and delays are
 * saved.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Shop;

public sealed class ContextOfferTests
{
    /// <summary>
    /// The fragments are pasted into an object ahead of other keys, so each one ends with a comma.
    /// </summary>
    private const string AtMostFiveDice = """ "stack_amount_1": { "stack_ids": ["mur_tools_murdice_4"], "max_amount": 5 }, """;
    /// <summary>
    /// Ends without a comma because it is pasted in last.
    /// </summary>
    private const string Timer = """ "offer_timer": { "relative_now": true, "offset": 600 } """;
    /// <summary>
    /// The generator is tied to its price table by the id x; the 40 of the table is the discount
    /// that the pack must show later.
    /// </summary>
    private const string RepairTables = """
        "offer_generators": { "backpack_repair_durability_offer": { "x": { "price_table": "x" } } },
        "backpack_repair_durable_price_table": {
          "x": [{ "backpack_id": "mur_backpack_2_common", "transaction_id": "murvel_small_a", "discount": 40 }]
        },
        """;

    /// <summary>
    /// The row without keys shows that the bare offer is available, so a refusal in another row
    /// comes from the keys it adds. The last two rows differ in one key: 3 dice in the bag are
    /// within the limit of 5, but with the 3 in the inbox they make 6.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData(""" "level": { "min": 2 }, """, false)]
    [InlineData(""" "locations": ["elsewhere"], """, false)]
    [InlineData(""" "time_start": { "relative_now": true }, """, true)]
    [InlineData(""" "time_end": { "ts": 5 }, """, false)]
    [InlineData(""" "wallet": { "type": "soft", "min": 5000 }, """, false)]
    [InlineData(""" "health": { "max_percent": 0.5 }, """, false)]
    [InlineData(""" "quest_pool": {}, """, false)]
    [InlineData(""" "inventory_free_cells": { "min": 1 }, """, true)]
    [InlineData(""" "vip": { "vip_id": "global", "vip_active_status": false }, """, true)]
    [InlineData(""" "vip": { "vip_id": "global", "vip_bought_status": true }, """, false)]
    [InlineData(""" "context_offer_bought_status": { "offer_ids": ["none"], "all": true }, """, true)]
    [InlineData(""" "context_offer_bought_status": { "offer_ids": ["none"] }, """, false)]
    [InlineData(""" "battlepass_id": "story_battlepass", "battlepass_prem": { "check_elite": "locked", "tiers": [4] }, """, true)]
    [InlineData(""" "battlepass_id": "story_battlepass", "battlepass_prem": { "check_premium": "unlocked" }, """, false)]
    [InlineData(AtMostFiveDice + """ "in_player": true, """, true)]
    [InlineData(AtMostFiveDice + """ "in_player": true, "in_shop_inbox": true, """, false)]
    public void AnOfferIsAvailableWhileItsConditionsHold(string keys, bool isAvailable)
    {
        var test = Open("context_offer", keys);
        test.StartBattle();
        test.Give("mur_tools_murdice_4", 3);
        test.Player.ShopInbox.Add("mur_tools_murdice_4", 3, null, ShopV2InboxItemType.Gift);

        Assert.Equal(isAvailable, Offer(test).CheckAvailableInGlobalContext("home"));
    }

    /// <summary>
    /// Each condition must hold in exactly one of the four moments that are looked at. Completed,
    /// for example, stops holding once the reward has been collected.
    /// </summary>
    [Theory]
    [InlineData(""" "active": "errand" """, "Active")]
    [InlineData(""" "active_subject_quest": "errand", "active_subject": "eat" """, "Active")]
    [InlineData(""" "completed": ["errand"] """, "Complete")]
    [InlineData(""" "reward_collected": ["errand"] """, "RewardCollected")]
    public void AnOfferOfAQuestComesWithOneOfItsStatuses(string condition, string status)
    {
        var test = Open("context_offer", $$""" "quest": { {{condition}} }, """, """
            "quest_subjects": { "eat": { "type": "use_item" } },
            "quests": { "errand": { "version": "1.0.0", "subjects": ["eat"] } },
            """);
        test.StartBattle();
        List<string> offeredWith = [];
        Look(QuestStatus.None);
        var quest = test.World.QuestSystem.TryCreateAndAddQuest("errand", replaceExisting: false)!;
        Look(quest.Status);
        // Using the berry fulfils the quest's single subject, which completes the quest.
        test.World.WorldEventBus.SendItemUse("mur_consumable_primary_berry_1");
        Look(quest.Status);
        quest.AwardOnFinish();
        Look(quest.Status);
        Assert.Equal([status], offeredWith);

        // Notes the status whenever the offer is available, so one that came too early or stayed
        // too long would add a second entry to the list.
        void Look(QuestStatus now)
        {
            if (Offer(test).CheckAvailableInGlobalContext("home"))
                offeredWith.Add(now.ToString());
        }
    }

    [Fact]
    public void TheGiftAfterAFallComesAgainUntilItIsTaken()
    {
        var test = new TestWorld();
        test.Player.SetLevel(50);
        Assert.True(Show(test, "offer_first_fall"));
        // While its pack is on sale the offer must not come up a second time.
        Assert.False(Offer(test, "offer_first_fall").CheckAvailableInGlobalContext("home"));
        // Read while the pack is active: this is the time it has left, and the reload skips just
        // that much.
        double secondsOnOffer = test.Pack("offer_first_fall").GetExpiringTime();
        test.Reload(secondsOnOffer);
        test.Shop.Update();
        Assert.False(test.Shop.IsPackActive("offer_first_fall"));

        // It ran out without being bought, so it may be shown again.
        Assert.True(Show(test, "offer_first_fall"));
        Assert.True(test.Buy(test.Pack("offer_first_fall")));
        // The same wait as before, but after a purchase, which ends the offer for good.
        test.Reload(secondsOnOffer);

        Assert.False(Offer(test, "offer_first_fall").CheckAvailableInGlobalContext("home"));
    }

    [Fact]
    public void AnOfferThatSellsTheGoodsOfItsPackSaysSoInTheLog()
    {
        // The line is written only if the debug provider asks for it, so the provider has to be in
        // place when the world is built.
        var test = new TestWorld(install: world => world.Providers.Debug = new LoggedOffers());
        test.Player.SetLevel(50);
        Assert.True(Show(test, "offer_first_fall"));
        // The end of the line is compared, as a log line may begin with other text.
        Assert.Contains(
            ExpectedLog.Lines, line => line.EndsWith("Offer \"offer_first_fall\" generated without content (Items == null or 0)"));
    }

    [Fact]
    public void ARepairOfferKeepsItsDiscountOverARestartAndPutsTheBackpackOn()
    {
        var test = Open("backpack_repair_durability_offer", tables: RepairTables);
        // Without a backpack to repair there is nothing to offer.
        Assert.False(Show(test));
        var backpack = test.NewWorn("mur_backpack_2_common");
        backpack.Durability = 1;
        test.Bag.Add(backpack);

        // Check has to come before Show: it finds the damaged backpack and gives the offer its
        // goods.
        Assert.True(((BackpackRepairDurabilityContextOfferModel)Offer(test)).Check());
        Assert.True(Show(test));
        test.Reload();

        // The pack is read after the reload, so the discount must come from the save.
        Assert.Equal(40, test.Pack().GetDiscount());
        Assert.True(test.Buy(test.Pack()));
        // The backpack was lying in the bag. The purchase restores it fully and also puts it on.
        Assert.Equal(1, Assert.IsType<DurabilityInventoryStack>(test.Character.Equip.GetStack(backpack.Id)).NormalizedDurability);
    }

    [Fact]
    public void ABetterBackpackInTheHutsChestRulesARepairOut()
    {
        var test = Open("backpack_repair_durability_offer", tables: RepairTables);
        var backpack = test.NewWorn("mur_backpack_2_common");
        backpack.Durability = 1;
        test.Bag.Add(backpack);
        // The same worn backpack as in the test before, but with a better one in a chest, so the
        // search has to look beyond the bag.
        test.Chest("swamp_hut_chest").Add(test.NewWorn("mur_backpack_3_common"));

        Assert.False(((BackpackRepairDurabilityContextOfferModel)Offer(test)).Check());
    }

    [Fact]
    public void AMateIsOfferedAfterADelayThatSurvivesARestart()
    {
        var test = Open("pet_offer", tables: """
            "offer_generators": { "pet_offer": { "x": { "pet_price_table_id": "x", "recheck_delay": 60 } } },
            "pet_price_table": { "x": [{ "proto_pet_id": "murvel_lizard_1", "transaction_id": "murvel_small_a" }] },
            """);
        // Starts the delay of 60 seconds at the present moment of the test clock.
        var pet = test.GivePet("lizard_1");
        ((PetContextOfferModel)Offer(test)).EmitTriggerForAddedPet(pet, useTsFromData: false);
        test.Reload(secondsAway: 59);
        // Fetched again, since the reload gives the player new models.
        var offer = (PetContextOfferModel)Offer(test);
        test.Player.ContextOffersSystem.OnUpdate();
        // At 59 seconds it is too early. The count goes on over the reload, so one more second is
        // enough.
        Assert.False(offer.RecheckPetState());

        test.Clock.Now++;
        test.Player.ContextOffersSystem.OnUpdate();

        Assert.True(offer.RecheckPetState() && Show(test) && test.Buy(test.Pack()));
        // Exactly one other pet may match: the same species as the given pet, but of a different
        // gender.
        Assert.Single(test.Pets.AllPets, other => other.ProtoPetDescription == pet.ProtoPetDescription && other.Gender != pet.Gender);
    }

    /// <summary>
    /// These kinds are refused when the content is checked, before a player could meet them. The
    /// message is compared because the content may have other problems too.
    /// </summary>
    [Theory]
    [InlineData("event_late_phase_offer", """ "event_late": { "event_id": "fair" }, """)]
    [InlineData("combat_pet_fertility_offer", """ "min_pet_tier": 3, """)]
    [InlineData("oats_offer", "")]
    public void TheCheckRefusesKindsThatTheGameCantRun(string type, string keys) => Assert.Contains(
        TestContent.Check($$"""{ "context_offers": { "pack_energy": { {{keys}} "type": "{{type}}", "scenes": ["battle"], {{Timer}} } } }"""),
        problem => problem.Message.Contains("can't run"));

    /// <summary>
    /// Both keys and tables are pasted in front of further keys, so they must be empty or end with
    /// a comma. The offer is stored as x, the id that Offer and Show use by default.
    /// </summary>
    private static TestWorld Open(string type, string keys = "", string tables = "") => ShopFixture.Open(
        pack: """ "select_items_on_init": true, """,
        payment: """{ "type": "stored_transaction" }""",
        tables: $$"""{{tables}} "context_offers": { "x": { {{keys}} "type": "{{type}}", {{Timer}} } },""");

    private static ContextOfferModel Offer(TestWorld test, string id = "x") => test.Player.ContextOffersSystem.Models[id];

    /// <summary>
    /// If the conditions fail the offer isn't tried at all, so false can mean either that it was
    /// unavailable or that it could not be shown.
    /// </summary>
    private static bool Show(TestWorld test, string id = "x") =>
        Offer(test, id).CheckAvailableInGlobalContext("home")
            && test.Player.ContextOffersSystem.TryShowOffer(Offer(test, id), "home", false);

    private sealed class LoggedOffers : DebugProvider
    {
        public override bool LogContextOffers => true;
    }
}
