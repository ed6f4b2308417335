/*
 * Tests loot boxes twice over: the arrangement of rewards on the strip as plain calls, and the
 * opening of boxes from the backpack in a running game.
 */
using Murvel.Client.Shop;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Shared.Data;

namespace Murvel.Client.Tests.Shop;

public sealed class GachaTests
{
    [Fact]
    public void TheRarestRewardStandsInTheMiddleAndTheStripStopsOnOneThatItHas()
    {
        Rarity[] rarities = [Rarity.Common, Rarity.Rare, Rarity.Epic, Rarity.Uncommon, Rarity.Mythic];
        var arranged = GachaArrangement.ArrangeByRarity([.. rarities.Select(Reward)], 1);

        // The mythic reward moves from the end to the middle and the others keep their order, so
        // epic and uncommon each shift one place to the right. A swap would have put epic last.
        Assert.Equal(
            [Rarity.Common, Rarity.Rare, Rarity.Mythic, Rarity.Epic, Rarity.Uncommon], arranged.Select(static item => item.GetRarity(1)));
        // No quest reward is on the strip, so the target falls back to the middle one.
        Assert.Same(arranged[2], GachaArrangement.ChooseSpinTarget(arranged, [Reward(Rarity.Quest)]));
        Assert.Same(arranged[3], GachaArrangement.ChooseSpinTarget(arranged, [Reward(Rarity.Epic)]));
        // Both epics are equally rare, and the later one, at index 2, wins.
        Assert.Equal(2, GachaArrangement.FindRarest([Reward(Rarity.Epic), Reward(Rarity.Rare), Reward(Rarity.Epic)], 1));
    }

    [Fact]
    public void BoxesFromTheBackpackOpenOnceHoweverOftenThePlayerPresses()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(20));
        var box = play.References.InventoryStacks.Values.First(static item =>
            item.UseBehaviour is LootBoxInventoryItemBehaviourDescription);
        play.Bag.Add(play.NewStack(box.Id, 3));

        play.OpenBackpack().UseFromBag(box.Id).Window<GachaOpenDialog>();
        Assert.True(play.Shows("The label got wet. It is one of these"));
        // Two presses before the next frames must use up one box, so 2 of the 3 remain.
        play.Press(Key.E).Press(Key.E).Frames();
        Assert.Equal(2, play.Carried(box.Id));
        play.Press(Key.F).Frames();
        Assert.NotEmpty(play.All<GachaStrip>());

        // The first F started the strip. After 1.1 seconds a second F clears it away and the
        // rewards appear.
        play.Pass(1.1).Press(Key.F).Frames();
        Assert.Empty(play.All<GachaStrip>());
        Assert.False(play.Shows("The label got wet. It is one of these"));
        Assert.NotEmpty(play.All<GachaRewardCell>());

        play.Press(Key.E).Frames();
        Assert.IsNotType<GachaOpenDialog>(play.TopWindow);
    }

    private static GachaOpenRewardItem Reward(Rarity rarity) => GachaOpenRewardItem.SpawnResource($"icon/{rarity}", 1, rarity);
}
