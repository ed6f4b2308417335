/*
 * Plays the shop through a simulated session and compares wallet, inbox, sold amounts and top
 * window before and after a purchase. A test starts a PlaySession, often through Rich with a fixed
 * number of donuts, opens a tab or pack, and clicks the button that Price finds. Windows and
 * payments take time, so state is mostly read after Pass, Frames or Until. The payment tests also
 * lose replies, double-click and restart to show that a purchase counts once. TradeTests uses the
 * static helpers at the end as well.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Shop;

public sealed class ShopTests
{
    private const string Tonic = "mur_consumable_heal_tonic_3";

    [Fact]
    public void TheBankOpensWithSomethingThatCostsNothing()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(25));
        play.Game.DialogsManager.RedirectToShop("test", "test", ShopViews.Bank);

        Assert.Equal(ShopViews.Bank, play.Pass(0.5).Window<ShopV2Dialog>().CurrentTabId);
        Assert.True(play.Shop.GetPack("gold_daily")!.IsActive);
    }

    [Fact]
    public void TheBackroomsSamplesCanBeLookedAtAndBought()
    {
        using var play = PlaySession.InMidGame(
            static test => test.Player.ApplyTransactionReceipt(test.References.CoinDefinitions["earn_coin_soft_50"]),
            new PlayOptions { Design = BackroomDesign.Tables })
            .OpenShop(BackroomDesign.Tab).Pass(0.5).Picture("backroom");

        Assert.Equal(BackroomDesign.Tab, play.Window<ShopV2Dialog>().CurrentTabId);
        Assert.True(Card(play, "sample_shelf").Owner.Find("specialStrip")!.ActiveInTree);
        play.Click(Price(Card(play, "sample_discount"))).Pass(0.5);
        Assert.Equal(1, play.Shop.GetPack("sample_discount")!.SoldAmount);

        // The last rack gives way to a tab for VIPs, which nobody can open.
        Assert.DoesNotContain(play.All<ShopV2TabController>(), IsLocked);
        play.Game.DialogsManager.CloseAllModalDialogs();
        // This purchase on the last rack brings out the locked tab; the check before it shows that
        // no tab was locked until then.
        play.OpenShop("last_rack").Pass(0.5).Click(Price(Card(play, "sample_first_sight"))).Pass(0.5).Game.DialogsManager.CloseAllModalDialogs();
        var locked = play.Pass(0.5).Picture("backroom-vip").All<ShopV2TabController>().Find(IsLocked)!;
        var current = play.Window<ShopV2Dialog>().CurrentTabId;
        Assert.Equal(current, play.Click(locked).Pass(0.3).Window<ShopV2Dialog>().CurrentTabId);

        static bool IsLocked(ShopV2TabController tab) => tab.GetTooltipModel() is not null;
    }

    [Fact]
    public void WhoeverBuysTheMaterialsOfAStableIsLedToIt()
    {
        using var play = PlaySession.InMidGame(
            static test => test.Player.ApplyTransactionReceipt(test.References.CoinDefinitions["earn_coin_soft_50"]),
            new PlayOptions { Design = BackroomDesign.Tables });
        var site = play.Provide("brk2_building_workshop_mounts_stable_0");
        // The pack is tied to this one building by its InstanceId, so the last assertion can ask
        // for the same object and not just for some stable.
        play.OpenPack(play.Shop.TryCreateBuildingCollectionPack("pack_flat_pack_small", site.InstanceId, null)).Pass(0.5).Picture("stable");

        var window = play.Window<ShopV2BuildingCollectionDialog>();
        Assert.Contains(window.Owner.Down<Text>(), static text => text.Value.StartsWith("Finish the stable"));
        play.Click(Price(window)).Pass(0.5);
        Assert.Same(site, play.Window<CollectionDialog>().Building);
    }

    [Fact]
    public void SomethingIsSoldFromTheStartAndOneKeyEmptiesTheInbox()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(1);
            test.Player.ShopInbox.Add(Tonic, 2, null, ShopV2InboxItemType.Quest_reward);
            test.Player.ShopInbox.Add("mur_tools_murdice_1", 2, null, ShopV2InboxItemType.Quest_reward);
        });
        play.Game.DialogsManager.RedirectToShop("test", "test", "");

        Assert.Equal("supplies", play.Pass(0.5).Window<ShopV2Dialog>().CurrentTabId);
        play.Click("inboxTab").Pass(0.5).Press(Key.E).Pass(0.5).Press(Key.E).Pass(0.5);
        Assert.Equal((0, 0), (InInbox(play, Tonic), InInbox(play, "mur_tools_murdice_1")));
    }

    [Fact]
    public void DonutsBuyGoodsOnceForTwoQuickClicksAndTheInboxHandsThemOver()
    {
        using var play = Rich(donuts: 100).OpenShop("supplies");
        var (carried, price) = (Tonics(play), Price(Card(play, "pack_tonics_3")));

        play.DoubleClick(price).Pass(0.3);
        // One sale costs 15 donuts and brings 5 tonics: 100 - 15 = 85. If the second click counted
        // too, this would read 70, 10 and 2.
        Assert.Equal((85, 5, 1), (Donuts(play), InInbox(play, Tonic), play.Shop.GetPack("pack_tonics_3")!.SoldAmount));
        play.Game.DialogsManager.CloseAllModalDialogs();
        Assert.True(play.Frames(2).Shows("2 left"));

        // This gift is still in the inbox after the tonics are taken, so there is something new
        // left to count further down.
        play.Player.ShopInbox.Add("mur_tools_murdice_3", 1, null, ShopV2InboxItemType.Gift);
        play.Restart().OpenShop("supplies").Press(Key.Z).Frames(2);
        Assert.Equal((ShopViews.InboxCategory, 85, 5), (play.Window<ShopV2Dialog>().CurrentTabId, Donuts(play), InInbox(play, Tonic)));
        var row = play.All<ShopV2InboxItemController>()
            .First(row => row.Owner.Down<Text>().Exists(text => text.Value.Contains("Amber Tonic")));
        play.Click(row.Owner.Down<Button>()[^1]).Pass(0.5);
        Assert.Equal((carried + 5, 0), (Tonics(play), InInbox(play, Tonic)));

        // What else lies there has been seen.
        Assert.NotEqual(0, play.Player.ShopInbox.GetNewItemsCount(isShop: true));
        play.Game.DialogsManager.CloseAllDialogs();
        // Entries stay new while the window is open and count as seen once it is closed, so the
        // same call now gives zero.
        Assert.Equal(0, play.Player.ShopInbox.GetNewItemsCount(isShop: true));

        // Tonics may lie in the bag or in the equipment, so both are added up.
        static int Tonics(PlaySession play) => play.Carried(Tonic) + play.Character.Equip.StackAmount(Tonic);
    }

    [Theory]
    [InlineData("supplies", "pack_tonics_3", "Not enough donuts")]
    [InlineData("bank", "pack_donuts_50", "Not enough gold")]
    public void APlayerWhoIsShortIsToldSo(string tab, string pack, string words)
    {
        // Both balances are too low: the tonics cost 15 donuts, and 50 donuts cost 60 gold, so 59
        // is short by one. Neither the balances nor the sold amount may move.
        using var play = Rich(donuts: 9).GiveGold(59).OpenShop(tab);

        play.Click(Price(Card(play, pack))).Frames(2);

        Assert.True(play.Shows(words));
        Assert.Equal(tab, play.Window<ShopV2Dialog>().CurrentTabId);
        Assert.Equal((9, 59, 0), (Donuts(play), play.GoldOnServer, play.Shop.GetPack(pack)!.SoldAmount));
    }

    [Fact]
    public void ARequestThatLackedDonutsIsCompletedByBuyingThem()
    {
        using var play = Rich(donuts: 0).GiveGold(60);
        var done = 0;
        play.Game.DialogsManager.DonutDealer.Handle("fortune_wheel", play.References.CoinDefinitions["spend_coin_soft_20"], () => done++);

        play.Pass(0.5).Click(Price(Card(play, "pack_donuts_50"))).Until(() => play.TopWindow is ShopV2DonutResultDialogController);
        play.Pass(0.3).Press(Key.Escape).Frames(2);

        // 60 gold buy 50 donuts, the waiting request takes 20 of them and 30 are left. The
        // callback must have run exactly once.
        Assert.Equal((1, 30, 0), (done, Donuts(play), play.GoldOnServer));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("closed")]
    [InlineData("lost reply")]
    [InlineData("restart")]
    public void GoldIsPaidOnceAndDeliversOnce(string mishap)
    {
        // The pack costs 60. With 130 gold a second charge could go through and would leave 10
        // instead of 70. The restart case begins with 70 and ends with 10.
        using var play = Rich(donuts: 0).GiveGold(mishap == "restart" ? 70 : 130).OpenShop(ShopViews.Bank);
        // How many replies get lost: one, all until the counter is reset, or none. The condition
        // below counts down only for requests that name the pack, since && stops before losses--
        // for others.
        var losses = mishap switch { "lost reply" => 1, "restart" => int.MaxValue, _ => 0 };
        play.Network.LosesReply = request => request.Contains("pack_donuts_50") && losses-- > 0;
        if (losses > 0)
            play.ExpectError("The reply was lost");

        play.DoubleClick(Price(Card(play, "pack_donuts_50")));
        if (mishap == "closed")
            play.Game.DialogsManager.FullscreenDialogHost!.Hide();
        if (mishap == "restart")
        {
            // The restart has to fall between the charge and the answer, so this waits until the
            // server has taken the gold while the client still has no reply.
            play.Until(() => play.GoldOnServer < 70);
            losses = 0;

            // The unanswered payment is remembered, and finished without being asked.
            play.Restart().Window<ShopV2DonutResultDialogController>();
        }

        // The extra seconds and the second restart give a repeated payment or delivery time to
        // show before the amounts are compared.
        play.Until(() => Donuts(play) > 0).Pass(3).Restart().Pass(2);
        var left = mishap == "restart" ? 10 : 70;
        Assert.Equal((50, left, left), (Donuts(play), play.GoldOnServer, play.World.ServerWallets.GoldAmount));
    }

    [Fact]
    public void PacksForMoneyAreShownOnlyWhereThereIsAStore()
    {
        using (var desktop = Rich(donuts: 0).OpenShop(ShopViews.Bank))
            Assert.DoesNotContain(desktop.All<ShopV2PackController>(), card => card.Pack?.Description.Payment.IsRealMoney == true);

        using var play = PlaySession.InMidGame(options: new() { Settings = settings => settings with { Store = new TestStoreImpl() } });
        var before = Donuts(play);
        play.Pass(1).OpenShop(ShopViews.Bank).Pass(0.5).Picture("bank_with_store").Click(Price(Card(play, "pack_donuts_300")));
        play.Until(() => play.TopWindow is ShopV2DonutResultDialogController);
        Assert.Equal(before + 300, Donuts(play));
    }

    [Fact]
    public void CratesOpenInTurnAndTheDrawStopsAtWhatWasWon()
    {
        using var play = Rich(donuts: 100).GiveGold(20);
        play.OpenPack(play.Pack("pack_crates_3")).Pass(0.6);
        for (var crate = 0; crate < 4; crate++)
        {
            play.Click(Price(play.Window<ShopV2MysteryBoxPackDialog>())).Pass(0.6);
            // The cells must show the stacks of this crate's basket in the same order, because the
            // two sequences are compared item by item.
            Assert.Equal(play.References.ShopV2Baskets[play.References.ShopV2Packs["pack_crates_3"].BasketIds[crate]].Items
                .Select(item => ((ShopV2StackItemDescription)item).Stack),
                play.Window<ShopV2ItemsResultDialogController>().Owner.Down<ShopV2PackItemController>()
                    .Select(cell => cell.Item!.GetStackDescription()));
            play.Press(Key.Escape).Frames(2);
        }

        Assert.Equal((40, null), (Donuts(play), play.TopWindow));

        string? won = null;
        // Subscribed after the crates, so that their goods don't count, and before the click, so
        // that the prize of the draw isn't missed.
        play.Player.ShopInbox.ItemChanged += (item, _) => won = item.Id;
        play.OpenPack(play.Pack("pack_dip_3")).Pass(0.6).Click(Price(play.Window<ShopV2GachaPackDialog>())).Until(() => won is not null);
        // The prize is in the inbox before the strip has stopped, so the item in the middle 5.1
        // seconds later has to be that same one.
        Assert.Equal((won, 0), (play.Pass(5.1).All<GachaStrip>().Single().Centered?.Stack?.Id, play.GoldOnServer));
        Assert.Empty(play.Pass(0.6).All<GachaStrip>());
        play.Pass(1).Picture("dip_won").Click("confirmButton");
    }

    [Fact]
    public void AStripThatIsFlungGlidesOnBeforeItRests()
    {
        using var play = Rich(donuts: 100);
        var strip = play.OpenPack(play.Pack("pack_dip_3")).Pass(0.6).All<GachaStrip>().Single();
        var middle = ((Rect)strip.Transform).ScreenArea().Center;
        play.Drag(middle, middle - new Vector2(250, 0));
        // Noted right at the release. Another item in the middle 0.4 seconds later shows that the
        // strip moved on by itself.
        var released = strip.Centered;
        Assert.NotSame(released, play.Pass(0.4).All<GachaStrip>().Single().Centered);

        var rested = play.Pass(30).All<GachaStrip>().Single().Centered;
        Assert.Same(rested, play.Pass(2).All<GachaStrip>().Single().Centered);
    }

    [Fact]
    public void AChainIsBoughtStepByStep()
    {
        using var play = Rich(donuts: 3);
        Playing.Visits.WindowVisit.All(play).Single(visit => visit.Name == "shop_v2_chain_offer").Open(play);
        var window = play.Window<ShopV2ChainOfferDialog>();

        play.Click("buttonRight").Click(Price(window)).Pass(0.6);
        Assert.Equal(2, play.Player.ChainOffersModel.CurrentOffer?.CurrentStep);
        play.Click("buttonLeft");
        // The first step was bought above, so two remain. All three together use up the 3 donuts,
        // and the window closes after the last.
        for (var step = 2; step <= 3; step++)
            play.Click(Price(window)).Pass(0.6).Press(Key.Escape).Pass(0.3);

        Assert.Equal((0, false), (Donuts(play), window.IsShow));
    }

    [Fact]
    public void AnOfferInPlaceOfAnAdvertCannotBeClosedForTwoSeconds()
    {
        using var play = PlaySession.InMidGame();
        var answers = new List<bool>();
        var pack = play.Shop.TryCreateContextOfferPack("offer_first_fall", new() { ExpireTs = play.World.TsNow.Now + 600 })!;

        ShopV2Dialog.ShowPackDialog(play.Game, pack, "", "", answers.Add);
        Assert.IsType<ShopV2OfferPackDialog>(play.Pass(1).Press(Key.Escape).Picture("offer_as_advert").TopWindow);
        Assert.Null(play.Pass(1.2).Press(Key.Escape).TopWindow);
        ShopV2Dialog.ShowPackDialog(play.Game, pack, "", "", answers.Add);
        play.Pass(1).Game.DialogsManager.CloseAllDialogs();

        // The first offer ignored Escape after 1 second and took it after 2.2, which gives true.
        // The second was closed from outside after 1 second, which gives false.
        Assert.Equal([true, false], answers);
        Assert.False(play.Game.Engine!.IsPaused);
    }

    /// <summary>
    /// Brings the donuts to the wanted number with receipts of one each. From 12 to 9, change is -3
    /// and the spending receipt is applied three times; with no difference nothing happens.
    /// </summary>
    internal static PlaySession Rich(int donuts) => PlaySession.InMidGame(world =>
    {
        var change = donuts - (int)world.Player.Donut.Amount;
        for (var i = 0; i < Math.Abs(change); i++)
            world.Player.ApplyTransactionReceipt(world.References.CoinDefinitions[change > 0 ? "earn_coin_soft_1" : "spend_coin_soft_1"]);
    });

    internal static int Donuts(PlaySession play) => (int)play.Player.Donut.Amount;

    /// <summary>
    /// An item can lie in several entries, so their counts are added; without an entry the sum is
    /// 0.
    /// </summary>
    internal static int InInbox(PlaySession play, string itemId) =>
        play.Player.ShopInbox.GetStackItems(itemId).Sum(static item => item.Count);

    /// <summary>
    /// Lets 0.3 seconds pass first, so every call moves the game on. Single throws when no card, or
    /// more than one, shows the pack.
    /// </summary>
    internal static ShopV2PackController Card(PlaySession play, string packId) =>
        play.Pass(0.3).All<ShopV2PackController>().Single(card => card.Pack?.Description.Id == packId);

    /// <summary>
    /// Takes the first pay button below the host, so the order in the tree decides when there are
    /// several. Without one the index throws.
    /// </summary>
    internal static SceneObject Price(Component host) => host.Owner.Down<ShopV2PayButtonController>()[0].Owner;
}
