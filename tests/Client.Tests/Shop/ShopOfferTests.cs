/*
 * Buys the shop's special offers through the interface. A test prepares a session with the donuts,
 * gold or story level it needs, opens the window that leads to the offer, clicks its price and
 * compares balances, inbox or player state with what was there before. Amounts are compared
 * exactly, so paying or granting twice shows up. The passes of time between clicks matter, as
 * windows and cards are looked up in the state they have reached by then. Rich, Card, Price,
 * Donuts and InInbox come from ShopTests through the static using.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Shared.Serialization;
using static Murvel.Client.Tests.Shop.ShopTests;

namespace Murvel.Client.Tests.Shop;

/// <summary>What the shop sells beside its plain wares, each by the way that leads a player to it.</summary>
public sealed class ShopOfferTests
{
    [Fact]
    public void TheHamperIsSoldOnceFromItsBadge()
    {
        using var play = PlaySession.AtHome(world =>
        {
            world.SetStoryLevel(50);
            world.Player.ApplyTransactionReceipt(world.References.CoinDefinitions["earn_coin_soft_20"]);
        });
        // Pages of the Log have paid some dice.
        var (before, dice) = (Donuts(play.Pass(1).Picture("hud_offers")), InInbox(play, "mur_tools_murdice_3"));
        // The shop is closed again so that the next click meets the card outside it. The visit
        // itself must leave the packs of the tab marked as watched.
        play.OpenShop("specials").Pass(0.4).Picture("shop_specials").Press(Key.Escape);
        Assert.All(play.Shop.GetActualPacksForTab("specials"), pack => Assert.True(pack.IsWatched));

        play.Click(Card(play, "pack_welcome")).Click(Price(play.Window<ShopV2FirstBuyPackDialog>())).Window<ShopV2PurchaseCompleteDialog>();

        // The hamper costs 20 donuts and brings 10 dice, both counted from the amounts measured
        // earlier.
        Assert.Equal((before - 20, dice + 10), (Donuts(play), InInbox(play, "mur_tools_murdice_3")));
        Assert.DoesNotContain(
            play.Press(Key.Escape).Frames(2).All<ShopV2PackController>(), card => card.Pack?.Description.Id == "pack_welcome");
        // After a restart the pack must still count as sold, so the purchase has to outlive the
        // session.
        Assert.False(play.Restart().Shop.IsPackActive("pack_welcome"));
    }

    [Fact]
    public void TheHamperTellsWhatItHeldAlsoWhenItLeavesItsShelf()
    {
        using var play = PlaySession.AtHome(world =>
        {
            world.SetStoryLevel(50);
            world.Player.ApplyTransactionReceipt(world.References.CoinDefinitions["earn_coin_soft_20"]);
        });
        var card = play.Pass(1).OpenShop("specials").Pass(0.4).All<ShopV2FirstBuyPackController>().Single();

        // Buying takes the card off its shelf, yet the window that tells what was bought must
        // still open.
        play.Click(Price(card)).Window<ShopV2PurchaseCompleteDialog>();
        Assert.Empty(play.All<ShopV2FirstBuyPackController>());
    }

    [Fact]
    public void TheShopHasACardForEachCollectionOfRewardsUnderWay()
    {
        // The shop is opened twice, so cards left over from the first visit would make the count
        // exceed the number of active offers.
        using var play = PlaySession.InMidGame().OpenShop("supplies").Press(Key.Escape).Pass(0.5).OpenShop("supplies");
        var cards = play.All<TopUpBadgeController>();
        Assert.Equal(play.Player.TopUpOffers.GetActiveViewOffers().Count, cards.Count);

        play.Click(cards[0]).Pass(0.4).Picture("shop_stamps").Window<TopUpDialogController>();
        Assert.Null(play.Press(Key.Escape).Pass(0.4).TopWindow as TopUpDialogController);
    }

    [Fact]
    public void APictureThatFlewToTheInboxIsBackForTheNextPurchase()
    {
        using var play = Rich(donuts: 100).OpenShop("murvels");
        play.Click(Price(Card(play, play.Shop.GetActualPacksForSlot("species").Single().Description.Id)));
        play.Window<ShopV2PurchaseReceivedDialog>();
        // No key is pressed: the window has to leave by itself, which lets the picture finish its
        // flight before the second purchase.
        play.Until(() => play.TopWindow is not ShopV2PurchaseReceivedDialog).Game.DialogsManager.CloseAllDialogs();

        play.Pass(0.5).Click(Price(BuildersCard(play)));
        var goods = play.Window<ShopV2PurchaseReceivedDialog>().Owner.Find("goods")!;
        // An offset kept from the first flight would show here as a position other than zero.
        Assert.Equal(Vector2.Zero, ((Rect)goods.Transform).AnchoredPosition);
    }

    [Fact]
    public void MurvelsTokensWagesAndFirstClassAreHadInTheShop()
    {
        using var play = Rich(donuts: 100).GiveGold(250).OpenShop("murvels");
        var pets = play.Player.Pets.Pets.AllPets.Count;

        var tokens = play.Shop.GetActualPacksForSlot("tokens").Single();
        // A new draw replaces the pack model, so the later check compares references and not ids.
        play.Click(Card(play, tokens.Description.Id).Owner.Down<ShopV2RerollSlotButtonController>().Single()).Pass(0.4);
        // The label is found by its text, and the button that takes the click sits above it.
        play.Click(play.All<Text>().Single(text => text.Value == "Show me").Owner.Up<Button>()!).Pass(0.3);
        Assert.NotSame(tokens, play.Shop.GetActualPacksForSlot("tokens").Single());

        play.Picture("shop_murvels").Click(Card(play, "pack_stowaways").Owner.Down<Button>().Single());
        var offer = play.Window<ShopV2OfferPackFullscreenDialog>();
        var second = offer.Owner.Down<ShopV2PackItemController>()[1];
        Assert.True(play.Click(second).Pass(1.3).Picture("stowaways").Shows(second.Item!.GetName()!.ToLocalized()));
        play.Click(Price(offer)).Window<ShopV2PurchaseCompleteDialog>();
        // The donuts are still 100, so the two new pets were not paid for with them.
        Assert.Equal((100, pets + 2), (Donuts(play), play.Player.Pets.Pets.AllPets.Count));
        play.Click("navigationButton").Window<PetConsoleDialog>();

        // A double click must count as one purchase; a second grant would spoil the gold compared
        // below.
        play.OpenShop(ShopViews.Bank).DoubleClick(Price(Card(play, "gold_daily"))).Window<ShopV2DonutResultDialogController>();
        play.Restart().OpenShop(ShopViews.Bank).Pass(1);
        // Of the 250 gold, 150 is left after the pets and the daily gold. Both the amount and the
        // cooldown are read after a restart, so they have to be stored.
        Assert.Equal((150, true), (play.GoldOnServer, play.Shop.GetPack("gold_daily")!.IsCooldown));

        play.OpenPack(play.Pack("pack_vip")).Click(Price(play.Window<ShopV2VipPackDialog>())).Until(() => play.Player.Vips.Global.IsActive);
        // First class costs 140 gold here: 150 - 140 = 10.
        Assert.Equal(10, play.GoldOnServer);
    }

    /// <summary>Whoever plays each day in the last chapter meets both sides of its calendar.</summary>
    [Fact]
    public void FreeDaysOfFirstClassComeOnceAndThenWeekly()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(62));
        Assert.Equal("pack_vip_first", TakeFreeDays());
        Assert.Equal("pack_vip_weekly", TakeFreeDays());
        // Directly after the weekly days nothing is free. The next check moves four days on, 4 x
        // 86400 = 345600 seconds, and finds a pack again.
        Assert.Null(FindFreeDays());
        Assert.NotNull(FindFreeDays(daysLater: 4));

        string TakeFreeDays()
        {
            var pack = FindFreeDays()!;
            play.OpenPack(pack).Pass(0.4).Picture(pack.Description.Id).Click(Price(play.Window<ShopV2VipPackDialog>()));
            play.Until(() => play.Player.Vips.Global.IsActive).Pass(0.5).Game.DialogsManager.CloseAllDialogs();
            // Skips what is left of first class and a minute more, so that it has run out before
            // the next pack is looked for.
            play.Skip((int)play.Player.Vips.Global.Time!.RemainingTime + 60).Until(() => !play.Player.Vips.Global.IsActive);
            return pack.Description.Id;
        }

        ShopV2PackModel? FindFreeDays(int daysLater = 0)
        {
            // The time is moved first and the packs are filled afterwards, so that the lookup sees
            // what is on offer at the new moment.
            play.Skip(daysLater * 86400).Pass(0.5).Shop.PopulatePacks();
            // A pack that costs something counts as none found, since the test asks for free days.
            return play.Shop.GetVipPack(skipFree: false) is { Description.Payment.IsFreeOrAds: true } pack ? pack : null;
        }
    }

    [Fact]
    public void WornGearIsMendedAndASiteIsFilled()
    {
        using var play = Rich(donuts: 30);
        var axe = (DurabilityInventoryStack)play.Bag.GetStack("mur_tools_axe_3")!;
        // Wear is set directly on the stack in the bag; the repair offer is then reached through
        // the tooltip of its cell.
        axe.Durability = 5;
        play.OpenBackpack().Click(play.CellWith(axe.Id)).Pass(0.4).Picture("backpack_offers");
        play.Click(play.All<TooltipRepairController>().Single().Owner.Down<Button>()[0]);
        play.Click(Price(play.Window<ShopV2OfferPackDialog>())).Pass(0.3).Game.DialogsManager.CloseAllDialogs();
        // Mending costs 20 of the 30 donuts. The remaining 10 pay for the site below, which must
        // bring the balance to exactly 0.
        Assert.Equal((10, axe.MaxDurability), (Donuts(play), axe.Durability));

        var site = play.Provide("mur_collection_dovecote_0");
        play.Open(new CollectionDialogContext(site, play.Place)).Pass(0.4).Picture("site_offer");
        play.Click(play.All<ShopV2BuyBuildingCollectionButtonController>().Single());
        play.Click(Price(play.Window<ShopV2BuildingCollectionDialog>())).Pass(0.3);
        Assert.Equal((0, true), (Donuts(play), site.Collection!.IsFilled()));
    }

    [Fact]
    public void MaterialsAreSoldBesideTheBuildersCards()
    {
        using var play = Rich(donuts: 15);
        // BuildersCard comes first in the tuple, so the card is on screen before the boxes in the
        // inbox are counted.
        var (card, before) = (BuildersCard(play), InInbox(play, "mur_lootbox_resourse_craft_3"));

        play.Click(Price(card)).Pass(0.5);
        // All 15 donuts are spent, and two boxes are added to those already there.
        Assert.Equal((0, before + 2), (Donuts(play), InInbox(play, "mur_lootbox_resourse_craft_3")));
    }

    [Fact]
    public void ANewBackpackIsPutOnAndTheOldOneIsAccountedFor()
    {
        using var play = Rich(donuts: 200);

        var prices = play.OpenPack(play.Pack("pack_backpack_hp")).Window<ShopV2BackpackItemPackDialog>().Owner.Down<ShopV2PayButtonController>();
        // The dialog has several prices, so the button is picked by the text "60" and not by its
        // place.
        play.Click(prices.Single(static price => price.Owner.Down<Text>().Exists(static text => text.Value == "60")));
        play.Window<ShopV2BackpackItemResultDialogController>();

        // The new backpack must be worn and the old one carried exactly once, neither lost nor
        // doubled.
        Assert.Equal(
            ("mur_backpack_3_premium_hp", 1), (play.Character.EquipCells.BackpackCell?.Stack?.Id, play.Carried("mur_backpack_3_common")));
        Assert.True(play.Shows("Your old backpack is among your things."));
    }

    [Fact]
    public void WhatWasBoughtOnTheWebWaitsForTheWindowsToClose()
    {
        using var play = PlaySession.InMidGame().OpenBackpack();
        var (web, before) = (play.Shop.WebShop, InInbox(play, "mur_consumable_heal_tonic_3"));
        web.TryParseStateResponse(JSONUtil.ReadJsonText("""
            { "transactions": [{ "transaction_id": "a", "sku_items": [{ "sku_id": "offer_first_fall" }] }] }
            """));
        // Completes the parsed item while the backpack is still open. The inbox must stay as it
        // was until that window is gone.
        web.SetItemTransactionCompleted(web.AnyNonCompleteItem()!, null);
        Assert.Equal(before, InInbox(play.Pass(1), "mur_consumable_heal_tonic_3"));

        play.Press(Key.Escape).Pass(0.4);
        // Either window may announce the goods. The count is checked after it has been closed,
        // when exactly 5 tonics must have been added.
        Assert.True(play.TopWindow is ShopV2ResultDialogController or ShopV2PurchaseReceivedDialog);
        Assert.Equal(before + 5, InInbox(play.Press(Key.Escape).Pass(2), "mur_consumable_heal_tonic_3"));
    }

    /// <summary>It stands at the end of the builder's row.</summary>
    private static ShopV2BuilderPackController BuildersCard(PlaySession play)
    {
        var card = play.Press(Key.B).Pass(1).All<ShopV2BuilderPackController>().Single();
        // Scrolls the row to its far end, so callers get the card already in view and can click
        // it.
        card.Owner.Up<ScrollView>()!.NormalizedPosition = Vector2.One;
        play.Pass(0.5).Picture("builder_kiosk");
        return card;
    }
}
