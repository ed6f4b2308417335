/*
 * Tries out traders, fortune wheels, the jam pot and the reward calendar, and checks that goods
 * and currency change hands exactly once. Some tests walk up to a person or an object with Use,
 * which returns when its window is open; others open the window directly from a dialog context.
 * Choose then selects a lot by a condition and returns its model, from which the expected amounts
 * are worked out. Purses and cards are handled with the helpers of ShopTests.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Input;
using static Murvel.Client.Tests.Shop.ShopTests;

namespace Murvel.Client.Tests.Shop;

public sealed class TradeTests
{
    private const string GoldTrader = "mur_npc_tuppence";

    [Fact]
    public void TheFieldHasTradersWheelsAndAPot()
    {
        using var play = Rich(donuts: 200);
        play.Bag.ClearCells();
        // The task soon points back through the exit, which then comes before the trader until the player stands beside him.
        play.Travel("home_to_field").Pass(0.5);
        // The four stops share one session, so each begins with the donuts and goods that the one
        // before has left.
        SwapAndBuy(Use(play, Person(play, "mur_npc_trader")));
        Spin(Use(play, Decor(play, "wheel_pedlar")));
        SpinForPlanks(Use(play, Decor(play, "wheel_miller")));
        FillThePot(Use(play, Decor(play, "pot_jam")));
    }

    [Fact]
    public void GoldIsTradedAtTheFair()
    {
        using var play = Rich(donuts: 0).GiveGold(20); // Just enough for a crate.
        play.Bag.ClearCells();
        BuyForGold(Use(play.Travel("home_to_fair").Pass(0.5), Person(play, GoldTrader)));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("closed")]
    [InlineData("restart")]
    public void ASaleToThePostIsMadeOnce(string mishap)
    {
        using var play = Rich(donuts: 0).GiveGold(1);
        play.Open(new TraderDialogContext(false, true, GoldTrader)).Pass(0.5);
        var lot = Choose(play, lot => lot.RewardGold > 0);
        var (item, price) = lot.PriceStacks.First();
        // The bag gets enough for two sales, so a sale made twice would show as had - 2 * price.
        play.Bag.Add(play.NewStack(item, 2 * price));
        // The restart case loses every reply until losses is reset, so the sale is still open when
        // the new session starts. The others lose just the first. The stock is read after the
        // goods were added.
        var (had, gold, losses) = (play.Storage.StackAmount(item), play.GoldOnServer, mishap == "restart" ? int.MaxValue : 1);
        play.Network.LosesReply = request => request.Contains("trader_exchange") && losses-- > 0;
        play.ExpectError("The reply was lost");

        Choose(play, other => other.SlotId == lot.SlotId);
        play.DoubleClick(play.Find("tradeWithResourcesButton")).Until(() => play.GoldOnServer > gold);
        if (mishap == "closed")
            play.Game.DialogsManager.FullscreenDialogHost!.Hide();
        losses = 0;
        (mishap == "restart" ? play.Restart() : play).Until(() => !play.Game.ServerTraderManager.HasUnfinishedTransactions()).Pass(1);

        Assert.Equal((had - price, gold + lot.RewardGold), (play.Storage.StackAmount(item), play.World.ServerWallets.GoldAmount));
        // The sale has to be settled without the trader's window as well; it is still on top only
        // when nothing got in the way.
        Assert.Equal(mishap == "nothing", play.TopWindow is TraderDialog);
    }

    [Fact]
    public void TheTraderAsksFirstClassGuestsForLessAtOnce()
    {
        using var play = Rich(donuts: 30).GiveGold(150);
        play.Open(new TraderDialogContext(false, true, GoldTrader)).Pass(0.5);
        // The lot is selected before the VIP pack is bought. The player has exactly 30 donuts, so
        // the purchase can go through only if the window that is already open now asks the VIP
        // price.
        play.Stage.Ui.Select(play.All<TraderSlotController>()
            .First(static slot => slot.TraderLot!.GetDonutPrice(isVip: true, isDiscount: false)?.Price == 30).Owner);

        play.Game.ShowPack(play.Player.ShopV2Model.GetVipPack(skipFree: false), "", "");
        play.Click(Price(play.Window<ShopV2VipPackDialog>())).Until(() => play.Player.Vips.Global.IsActive);
        play.Pass(0.5).Game.DialogsManager.CloseAllModalDialogs();
        play.Pass(0.5).Click("tradeWithCoinsButton").Pass(0.6).Click("confirmButton").Pass(0.4);

        Assert.Equal((0, true), (Donuts(play), play.TopWindow is TraderDialog));
    }

    [Fact]
    public void DonutsThatAreSpentEarnScatteredCrumbs()
    {
        using var play = Rich(donuts: 100);
        var crumbs = play.Player.AchievementsSystem.GetAchievements().Single(static one => one.Description.Id == "scattered_crumbs");
        play.Open(new TraderDialogContext(false, false, "mur_npc_trader")).Pass(0.5);
        // While less than 50 donuts are spent, the achievement must still be open. It may complete
        // only with the purchase that brings the balance to 50 or below.
        while (Donuts(play) > 50)
        {
            Assert.Equal(0, crumbs.StagesComplete);
            // Lots that are sold or have no donut price are passed over, because they wouldn't
            // lower the balance on which the loop ends.
            Choose(play, static lot => !lot.IsSold && lot.GetDonutPrice(isVip: false, isDiscount: false) is not null);
            play.Click("tradeWithCoinsButton").Pass(0.6);
            if (play.Game.DialogsManager.GetTopmostModalDialog() is not null) // It asks once for each lot.
                play.Click("confirmButton").Pass(0.6);
        }

        play.Picture("crumbs_earned");
        Assert.Equal(1, crumbs.StagesComplete);
    }

    [Fact]
    public void ASpinThatLackedDonutsIsMadeOnceTheyAreBought()
    {
        using var play = Rich(donuts: 0).GiveGold(60);
        var wheel = play.Player.FortuneWheels.GetModel("wheel_pedlar")!;
        play.Open(new FortuneWheelDialogContext(wheel)).Pass(0.4).Click("spinButton").Window<ShopV2Dialog>();

        play.Click(Price(Card(play, "pack_donuts_50"))).Window<ShopV2DonutResultDialogController>();
        play.Press(Key.Escape).Until(() => wheel.CurrentSpinsCount > 0);

        // 50 donuts were bought and a spin costs 5, which leaves 45. The spin button was clicked
        // only once, before there were any donuts.
        Assert.Equal((45, 1), (Donuts(play), wheel.CurrentSpinsCount));
    }

    [Fact]
    public void ACalendarDayIsClaimedOnceAndTheNextComesTomorrow()
    {
        using var play = PlaySession.InMidGame().RewindCalendar(2).Frames(2).Picture("hud_calendar");
        var calendar = play.Player.RewardCalendar;
        // Days are counted from 1 but the list from 0, so on day 3 the gift is in Days[2].
        var (day, gift) = (calendar.GetCurrentDay(), calendar.Days[calendar.GetCurrentDay() - 1].Common.Rewards[0]);
        var before = InInbox(play, gift.Stack!.Id);

        play.Click(play.Hud.RewardCalendarHudButton).Pass(0.4).DoubleClick(play.Find("getFreeVipButton")).Pass(0.4);
        play.Press(Key.Escape).Pass(0.3).Press(Key.Escape).Restart().Pass(1);

        // The double click may bring the gift only once, and both numbers are read after a
        // restart, so the claim must have been stored.
        Assert.Equal((day + 1, before + gift.StackAmount), (play.Player.RewardCalendar.GetCurrentDay(), InInbox(play, gift.Stack.Id)));
        Assert.Null(play.TopWindow);
        Assert.True(play.Skip(86400).Player.RewardCalendar.HasAvailableReward());
    }

    private static IUseTargetController Person(PlaySession play, string viewId) =>
        play.Nearest<GameCharacterController>(person => person.AvatarView.Id == viewId);

    private static IUseTargetController Decor(PlaySession play, string id) =>
        play.Nearest<IUseTargetController>(target => target is LocationDecorController decor && decor.View.Id == id);

    /// <summary>
    /// Walks up to the target, presses E and returns once its window is on top. Up to two
    /// conversations may come first; each is heard out and E is pressed again. If the window is
    /// there at once, both rounds find their condition met and do nothing.
    /// </summary>
    private static PlaySession Use(PlaySession play, IUseTargetController target)
    {
        play.Game.DialogsManager.CloseAllDialogs();
        play.StandAt(target).Pass(2).Picture($"field_{target.UseTargetId}");

        // Some only say hello the first time, and remark on something the second.
        var talk = play.Press(Key.E).BattleUi.ConversationController;
        for (var remark = 0; remark < 2; remark++)
        {
            play.Until(() => talk.IsActive || play.TopWindow is DialogPanelController);
            if (talk.IsActive)
                play.HearTalk().Press(Key.E);
        }

        return play.Until(() => play.TopWindow is DialogPanelController).Pass(3.6);
    }

    /// <summary>
    /// Clicks the first slot whose lot fits and returns that lot, so the caller can work out prices
    /// from it. First throws when no lot fits.
    /// </summary>
    private static ITraderLotModel Choose(PlaySession play, Func<ITraderLotModel, bool> fits)
    {
        var slot = play.All<TraderSlotController>().First(slot => fits(slot.TraderLot!));
        play.Click(slot);
        return slot.TraderLot!;
    }

    private static void SwapAndBuy(PlaySession play)
    {
        // The lot is bought twice, first for goods and then for donuts, so more than one must be
        // in stock. The bag gets the goods for one purchase only.
        var lot = Choose(play, lot => lot is { Amount: > 1, PriceStacks.Count: > 0 });
        var stores = play.World.GlobalMap.HomeBuilder!.StorageInventories;
        var (item, price) = lot.PriceStacks.First();
        foreach (var (id, amount) in lot.PriceStacks)
            play.Bag.Add(play.NewStack(id, amount));
        var (had, donuts) = (stores.StackAmount(item), Donuts(play));

        play.Press(Key.E).Pass(0.3);
        Assert.Equal((had - price, lot.ResultAmount), (stores.StackAmount(item), play.Carried(lot.ResultStackId)));

        play.Press(Key.V).Pass(0.4).Press(Key.E).Pass(0.4);
        Assert.Equal(
            (donuts - lot.GetDonutPrice(false, false)!.Price, 2 * lot.ResultAmount), (Donuts(play), play.Carried(lot.ResultStackId)));
    }

    private static void BuyForGold(PlaySession play)
    {
        var lot = Choose(play, lot => lot.PriceGold > 0);
        var (gold, had, losses) = (play.GoldOnServer, play.Carried(lot.ResultStackId), 1);
        play.Network.LosesReply = request => request.Contains("trader_exchange") && losses-- > 0;
        play.ExpectError("The reply was lost");

        // The only reply that gets lost is the first. The second after the delivery leaves time
        // for a repeated request to charge or deliver again.
        play.Click("tradeWithGoldButton").Pass(0.4).Click("confirmButton").Until(() => play.Carried(lot.ResultStackId) > had).Pass(1);

        Assert.Equal((gold - lot.PriceGold, had + lot.ResultAmount), (play.GoldOnServer, play.Carried(lot.ResultStackId)));
    }

    private static void Spin(PlaySession play)
    {
        var wheel = play.Player.FortuneWheels.GetModel("wheel_pedlar")!;
        var prizes = wheel.Items.Select(field => field.Reward!.Preview(play.World)[0]).ToList();
        var (donuts, before) = (Donuts(play), prizes.ConvertAll(prize => Held(prize.Id)));

        play.Picture("wheel").DoubleClick(play.Find("spinButton")).Pass(10).Picture("wheel_stopped");
        var top = play.All<FortuneWheelItem>().MaxBy(sector => sector.Owner.Down<TooltipItemCell>()[0].Transform.Position.Y)!.Prize!;
        // The sector that stopped highest names the prize. If it is 3 of an item, each sector with
        // that item expects 3 more and the others expect no change. Amounts are held per item, so
        // sectors that share one rise together.
        Assert.Equal(
            prizes.Zip(before, (prize, held) => held + (prize.Id == top.Id ? top.Amount : 0)), prizes.Select(prize => Held(prize.Id)));

        play.Open(new FortuneWheelDialogContext(wheel)).Pass(0.4).Click("multiSpinButton").Pass(1);
        // One spin and the multi-spin make six spins for 25 donuts in all. Had the double click
        // above counted twice, there would be seven.
        Assert.Equal((donuts - 25, 6), (Donuts(play), wheel.CurrentSpinsCount));

        int Held(string id) => play.Carried(id) + play.Character.Equip.StackAmount(id);
    }

    private static void SpinForPlanks(PlaySession play)
    {
        var wheel = play.Player.FortuneWheels.GetModel("wheel_miller")!;
        play.Bag.ClearCells();
        Assert.True(play.Press(Key.Y).Frames(2).Shows("don't carry enough"));

        // A spin takes 15 of the 16, so one is left and a second spin can't be paid.
        play.Bag.Add(play.NewStack(wheel.Description.SpinStackItemId, 16));
        play.Press(Key.Y).Frames(2);
        Assert.Equal((1, 1), (wheel.CurrentSpinsCount, wheel.GetSpinStackAmount()));
        Assert.Null(play.Game.Stage.Ui.Selected);
    }

    private static void FillThePot(PlaySession play)
    {
        const string Berry = "mur_consumable_primary_berry_1";
        var pot = play.Player.Resources["pot_jam"];
        pot.Amount = 22;
        Assert.True(play.Frames(2).Shows("22/30"));
        play.Bag.ClearCells();
        play.Bag.Add(play.NewStack(Berry, 5));
        play.Frames(2).Drag(play.CellWith(Berry), play.Find("potDrop"));
        Assert.Equal((27, 0), (pot.Amount, play.Carried(Berry)));

        // The pot holds 27 of 30, so only 3 of these 5 berries fit and 2 stay in the bag. The
        // second click on the button finds an empty pot and must not bring another box.
        play.Bag.Add(play.NewStack(Berry, 5));
        play.Frames(2).DoubleClick(play.CellWith(Berry)).Frames(2).Picture("pot_full").Click("takeButton").Click("takeButton");
        Assert.Equal((0, 2, 1), (pot.Amount, play.Carried(Berry), play.Carried("mur_lootbox_resourse_craft_3")));
    }
}
