/*
 * Checks what happens to goods after they are bought or delivered: whether they go to their owner
 * at once, wait in the shop inbox, or get dropped with a logged error. Tests either buy a pack
 * that was opened with its own item JSON, or hand item data straight to Deliver. They then compare
 * the receiving model with the inbox, since goods that can't be placed should be found there and
 * not vanish. Where saving matters, the world is reloaded before the asserts.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Shop.ShopFixture;

namespace Murvel.Model.Tests.Shop;

public sealed class GoodsTests
{
    private const string Backpack = "mur_backpack_3_premium_hp";

    /// <summary>
    /// Goods from a free pack are typed as Ads and kept out of the shop's list; paid ones are typed
    /// as Purchased and shown there.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "free" }""", ShopV2InboxItemType.Ads, false)]
    [InlineData(Money, ShopV2InboxItemType.Purchased, true)]
    public void ItemsWaitInTheInboxUntilTheyAreTaken(string payment, ShopV2InboxItemType type, bool showInShop)
    {
        var test = Open(payment: payment);
        int before = Carried();
        test.Buy(test.Pack());
        var entry = Assert.Single(test.Player.ShopInbox.GetStackItems(Tonic));
        Assert.Equal((type, showInShop), (entry.ItemType, entry.ShowInShop));

        entry.TakeAndApply(test.Player);

        Assert.Equal((0, before + 3), (test.Delivered(), Carried()));

        // A taken tonic may land in the bag or in an equipment slot, so both are counted. The pack
        // holds 3.
        int Carried() => test.Bag.StackAmount(Tonic) + test.Character.Equip.StackAmount(Tonic);
    }

    [Fact]
    public void APaidLineOfTheStoryUnlocksTheWholeTierThatItNames()
    {
        var references = new TestWorld().References;
        var sold = references.ShopV2Baskets.Values.SelectMany(static basket => basket.Items)
            .OfType<ShopV2BattlepassPremiumItemDescription>().Where(static line => line.BattlepassId == "story_battlepass").ToList();
        // Without this the check below would pass on an empty list.
        Assert.NotEmpty(sold);
        // The level range must equal that of a tier at both ends; a range that covers part of a
        // tier or spans two would fail.
        Assert.All(sold, line => Assert.Contains(
            references.BattlepassStory.Tiers, tier => (tier.MinLevel, tier.MaxLevel) == (line.BattlepassMinLevel, line.BattlepassMaxLevel)));
    }

    /// <summary>
    /// The first row lacks a receiver. The second has both sides but tracks an ordinary soft coin,
    /// which isn't one of the countable kinds.
    /// </summary>
    [Theory]
    [InlineData("", "item tracking must have sender and receiver.")]
    [InlineData("player", "tracking:coin_id 'earn_coin_soft_50' virtual or event_score types is supported")]
    public void ATrackedItemNeedsBothSidesAndACountedCoin(string receiver, string error)
    {
        string item = $$"""
            {
              "type": "coin", "coin_id": "earn_coin_soft_50",
              "tracking": { "coin_id": "earn_coin_soft_50", "sender": "shop", "receiver": "{{receiver}}" }
            }
            """;
        var fault = Assert.ThrowsAny<Exception>(() => new TestWorld().Rule<ShopV2ItemDescription>(item));
        // The message must be followed by the JSON of the faulty item, so that a content author
        // can find it. The full text is searched because the error may sit in an inner exception.
        Assert.Contains(error + "\n{\"type\"", fault.ToString());
    }

    [Fact]
    public void EachKindOfABasketReachesItsOwner()
    {
        // The location is taken from the content, so the test doesn't depend on a particular id.
        string place = TestContent.References.GlobalMapLocations.Values.Last(location => location.CanUseTeleporter).Id;
        var test = Open($$"""
            { "type": "coin", "coin_id": "earn_coin_soft_50" },
            { "type": "wallet_amount", "wallet_amount_id": "gold_20" },
            { "type": "stack_preset", "inventory_stack_preset_id": "preset_mur_tools_axe_2" },
            { "type": "pet", "pet_id": "preset_murvel_lynx_1" },
            { "type": "pet_dna", "codex_pet_id": "murvel_cat_1", "amount": 2 },
            { "type": "pet_vault_slots" },
            { "type": "fill_feeder" },
            { "type": "mastery_token", "mastery_token_id": "mur_token_fire_rare", "amount": 4 },
            { "type": "teleportation_unlock", "global_map_location_id": "{{place}}" }
            """);
        var (donuts, pets, dna) = (test.Player.Donut.Amount, test.Pets.AllPets.Count, test.CodexOf("cat_1").DnaPoints);

        Assert.True(test.Buy(test.Pack()));

        // Gold is settled by the server, so the purchase shows up as a request to sync. This is
        // read before the reload, on the wallets that took part in the purchase.
        Assert.True(test.World.ServerWallets.SyncStateRequired);
        test.Reload();
        Assert.Equal(
            (donuts + 50, pets + 1, dna + 2), (test.Player.Donut.Amount, test.Pets.AllPets.Count, test.CodexOf("cat_1").DnaPoints));
        // Owning a bought lynx doesn't mark its codex entry as explored.
        Assert.False(test.CodexOf("lynx_1").CheckExplored());
        // The axe waits in the inbox, while the vault slots are applied straight away.
        Assert.Equal((1, 1), (test.Delivered("mur_tools_axe_2"), test.Player.Pets.PetVault.BoughtSlotsLevel));
        Assert.Equal(4, test.Player.MasteryTokens.GetAmount(test.References.MasteryTokens["mur_token_fire_rare"]));
        Assert.True(test.Player.NavigationMap.IsTeleportationUnlocked(test.References.GlobalMapLocations[place]));
    }

    [Fact]
    public void ABoughtBackpackIsPutOnAndTheOldOneIsKept()
    {
        var test = TestWorld.EmptyHanded();
        test.Wear("mur_backpack_1_common");

        test.Deliver(new ShopV2BackpackItemData { StackId = Backpack });

        // Unlike an ordinary stack, the backpack skips the inbox and bag and is worn at once; the
        // replaced one moves to the bag.
        Assert.Equal((1, 0), (test.Character.Equip.StackAmount(Backpack), test.Bag.StackAmount(Backpack)));
        Assert.Equal(1, test.Bag.StackAmount("mur_backpack_1_common"));
    }

    [Fact]
    public void WithAFullBagABackpackComesByWayOfAChestOrWaitsInTheInbox()
    {
        var test = TestWorld.EmptyHanded();
        test.Wear("mur_backpack_1_common");
        // Axes don't share a cell, so the loop ends with no free one left.
        while (test.Bag.EmptyCellsCount() > 0)
            test.Give("mur_tools_axe_1");
        test.Deliver(new ShopV2BackpackItemData { StackId = Backpack });
        // The old backpack has nowhere to go, so no swap takes place and the new one stays in the
        // inbox.
        Assert.Equal(1, test.Delivered(Backpack));

        var chest = test.Place<ContainerBuildingModel>("mur_building_storage_chest_1");
        test.Deliver(new ShopV2BackpackItemData { StackId = Backpack });

        Assert.Equal((1, 1), (test.Character.Equip.StackAmount(Backpack), test.Bag.StackAmount("mur_backpack_1_common")));
        // The chest only gives room during the swap. Once the new backpack is worn the old one
        // ends up in the bag, and nothing may be left behind in the chest.
        Assert.True(chest.Inventories.IsEmpty());
    }

    [Fact]
    public void ARepairFindsItsItemOrReplacesIt()
    {
        var test = TestWorld.EmptyHanded();
        test.Give("mur_tools_axe_1", 2);
        var axes = test.Bag.GetAllStacks().Cast<DurabilityInventoryStack>().ToList();
        var (other, axe) = (axes[0], axes[1]);
        // Both axes get the same id and durability, and the repair is made for the second, so a
        // search by id or looks alone would repair the wrong one.
        axe.Durability = other.Durability = 5;
        var repair = ShopV2RegularRepairDurabilityItemModel.Generate(axe);

        test.Deliver(repair);
        Assert.Equal((axe.MaxDurability, 5, 0), (axe.Durability, other.Durability, test.Delivered(axe.Id)));

        // With its target gone the same repair has nothing to mend, and an axe of that id is put
        // in the inbox instead.
        test.Bag.RemoveStack(axe);
        test.Deliver(repair);
        Assert.Equal(1, test.Delivered(axe.Id));
    }

    /// <summary>
    /// 250 berries fit, and so do 2 axes, which aren't food. 90000 berries don't, and then all of
    /// them go to the inbox and storage stays as it was.
    /// </summary>
    [Theory]
    [InlineData("mur_consumable_primary_berry_1", 250, 0)]
    [InlineData("mur_tools_axe_1", 2, 0)]
    [InlineData("mur_consumable_primary_berry_1", 90000, 90000)]
    public void FeederFoodIsStoredWholeOrNotAtAll(string food, int amount, int inInbox)
    {
        var test = TestWorld.EmptyHanded();
        test.Place("mur_building_storage_chest_1");
        int before = test.Storage.StackAmount(food);

        test.Deliver(ShopV2FillFeederItemModel.Generate(food, amount));

        Assert.Equal((inInbox, before + amount - inInbox), (test.Delivered(food), test.Storage.StackAmount(food)));
    }

    [Fact]
    public void ABuildingIsPaidFromItsOwnMaterialsWhichStayIfItsPlaceIsTaken()
    {
        const string Chest = "mur_building_storage_chest_1";
        var test = TestWorld.EmptyHanded();
        test.SetStoryLevel(30);
        // Places a chest and removes it again, to get a position that is known to be valid and
        // free.
        var place = test.Place(Chest).GetGridPosition(test.Home.Description);
        test.Home.BuilderWriter.RemoveBuildingAt(place);
        int before = test.Home.Buildings.CountBuilding(Chest);
        var goods = ShopV2BuildingItemModel.Generate(Chest, null, place, 0, test.World);
        // Clears out earlier entries, so that the counts below are of the building's materials
        // alone. The list is copied first because removing changes it while it is walked.
        test.Player.ShopInbox.Items.ToList().ForEach(test.Player.ShopInbox.RemoveItem);

        test.Deliver(goods);
        // The materials pass through the inbox and are used up by the building.
        Assert.Empty(test.Player.ShopInbox.Items);
        // The same goods again: the place is now taken, so no second chest is built.
        test.Deliver(goods);

        Assert.Equal(before + 1, test.Home.Buildings.CountBuilding(Chest));
        // One of the goods is the building itself; the others are its materials, which remain as
        // one entry each.
        Assert.Equal(goods.Count - 1, test.Player.ShopInbox.Items.Count);
    }

    [Fact]
    public void ACollectionIsFilledWithExactlyWhatItLacks()
    {
        var test = TestWorld.EmptyHanded();
        var site = test.Place("mur_construction_spaceship_1");
        var collection = Assert.IsType<BuildingCollection>(site.Collection);
        // One unit is already in, so goods generated for the full amount would leave a surplus in
        // the inbox and fail below.
        collection.Set(collection.Description.Collections.Keys.First(), 1);

        test.Deliver(ShopV2BuildingCollectionItemModel.Generate(site.InstanceId, test.World));

        Assert.True(collection.IsFilled());
        Assert.Empty(test.Player.ShopInbox.Items);
        // A filled collection has nothing to sell.
        Assert.Empty(ShopV2BuildingCollectionItemModel.Generate(site.InstanceId, test.World));
    }

    [Fact]
    public void APetIsLevelledAndUpgradedForGood()
    {
        var test = new TestWorld();
        var pet = test.GivePet("lizard_1");

        // The third record names a pet that doesn't exist; it must not stop the others. The values
        // are read after a reload, from the saved pet.
        test.Deliver(
            new ShopV2PetLevelingData { PetInstanceId = pet.PetInstanceId },
            new ShopV2PetUpgradeItemData { PetInstanceId = pet.PetInstanceId, HealthFluct = 17, StrengthFluct = 19 },
            new ShopV2PetUpgradeItemData { PetInstanceId = "gone" });
        test.Reload();

        Assert.True(test.Pets.TryGetPetByPetInstanceId(pet.PetInstanceId, out var saved));
        // Levelling goes up to the limit of the pet's present rank, not beyond it.
        Assert.Equal(test.Player.Pets.PetLeveling.GetMaxLevelForCurrentRank(saved), saved.Level);
        Assert.Equal((17, 19), (saved.CharacterModel.Stats.Health.HpFluct, saved.CharacterModel.Stats.Strength.Fluct));
    }

    /// <summary>
    /// Both packs are created on request and have no entry in a basket; together they must cost no
    /// more than the 300 earned here.
    /// </summary>
    [Fact]
    public void TheStorysLinesAndAWorkerAreBoughtForDonuts()
    {
        var test = new TestWorld();
        test.StartBattle();
        test.Earn(300);
        int pets = test.Pets.AllPets.Count;

        Assert.True(test.Buy(test.Shop.CreateBattlepassPremiumPack(test.Story.Description.Id, "elite", tier: 4)));
        Assert.True(test.Buy(test.Shop.CreateGeneratedByWorkerPetPack(test.References.PetsPresets["preset_murvel_lizard_1"], 7)));

        // Levels 60 and 80 both belong to tier 4, so buying the tier must open the elite line for
        // both.
        bool[] unlocked = [.. new[] { 60, 80 }.Select(level => test.Story.LevelRewards.IsLevelRewardLineUnlocked(level, "elite"))];
        Assert.Equal([true, true], unlocked);
        Assert.Equal(pets + 1, test.Pets.AllPets.Count);
    }

    [Fact]
    public void ARecordThatNoLongerFitsIsLeftOutAndTheRestArrives()
    {
        var test = new TestWorld();
        int level = test.Story.Level;
        // The error is announced ahead of the delivery that logs it. The bad record comes first,
        // so the VIP and the levels prove that the delivery went on.
        ExpectedLog.Error("Missing stack gone");

        test.Deliver(
            ShopV2StackItemModel.GenerateItem("gone", 1),
            new ShopV2VipItemData { VipId = VipsModel.GlobalVipId },
            ShopV2BattlepassBuyLevelsModel.GenerateItem(test.Story.Description.Id, 5, null));

        Assert.True(test.Player.Vips.SyncStateRequired);
        Assert.Equal(level + 5, test.Story.Level);
    }
}
