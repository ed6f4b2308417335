/*
 * Runs single side quests and daily errands from the game's content against a battle world that is
 * new for each test. Quests are begun directly through Begin, or drawn and taken from the player's
 * quest board where the offer itself matters. The tests then cause the event a quest listens for,
 * such as a kill, a pet's rank or a filled building site, and check progress, pay and cleanup. Two
 * more tests cover the forced migrations and the wiping of item stacks.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

public class SideQuestTests
{
    private const string Errand = "mur_quest_daily_sitter";

    private readonly TestWorld _test = new();

    public SideQuestTests() => _test.StartBattle();

    [Fact]
    public void OneMergeMakesTheWholePicture()
    {
        var quest = Begin("mur_quest_side_album");
        _test.GivePet("cat_1").SetRank(2);
        // A single pet of rank 2 completes five subjects at once; the sixth waits for rank 3.
        Assert.Equal([true, true, true, true, true, false], quest.Subjects.Select(subject => subject.IsComplete));

        _test.GivePet("cat_1").SetRank(3);
        Assert.True(quest.IsRewardCollected);
    }

    [Fact]
    public void RodsThatGoIntoTheBargeCountAndTheBargeItselfIsEnough()
    {
        var site = _test.Place("mur_construction_spaceship_3");
        var quest = Begin("mur_quest_side_stowage");
        site.Collection!.Set("mur_resourse_secondary_rod_4", 3);
        // The rods lie in the site and not in the bag, which is filled only after this check.
        Assert.Equal(3, quest.Subjects[0].GetCurrentAmount());

        foreach (var (item, amount) in site.Collection.Description.Collections)
            _test.Bag.Add(_test.NewStack(item, amount));
        _test.CompleteCollection(site);
        Assert.True(quest.IsRewardCollected);
        // The barge is complete by now, so a quest begun afresh ends at once, with no more rods
        // laid in.
        Assert.True(Begin("mur_quest_side_stowage").IsRewardCollected);
    }

    [Fact]
    public void TheGuestOfAnErrandGoesHomeAndLeavesAStamp()
    {
        var own = _test.GivePet("cat_1");
        Begin(Errand).Cancel(expire: false);
        var quest = Begin(Errand);
        // The player's own pet and one guest. A guest left over from the cancelled errand would
        // make it three.
        Assert.Equal(2, _test.Pets.AllPetsList.Count);

        _test.World.WorldEventBus.SendFoodAmountAdded();
        quest.AwardOnFinish();
        Assert.Equal([own], _test.Pets.AllPetsList);
        // Reads the total ever earned, which shows the payment itself.
        Assert.Equal(1, _test.Player.PlayerTransactionsModel.GetWalletTotalEarn(_test.References.CoinTypes["stamp"]));
    }

    [Fact]
    public void NobodyCollectsGuestsByGivingTheErrandUpAgainAndAgain()
    {
        _test.SetStoryLevel(25);
        var board = _test.Player.QuestPoolCollection.GetBoardPool();
        // The board's draw decides when the errand turns up, so days pass one by one until it
        // does. The cap of 100 keeps a missing errand from looping forever.
        for (var day = 0; day < 100 && !IsOffered(); day++)
        {
            _test.Advance(86400, step: 86400);
            board.PopulateQuests();
        }

        board.TakeQuest(Errand);
        Assert.Single(_test.Pets.AllPetsList);
        _test.World.QuestSystem.GetActiveQuest(Errand)!.Cancel(expire: false);
        board.PopulateQuests();
        // Still the same day: giving the errand up does not put it back on the board.
        Assert.False(IsOffered());

        bool IsOffered() => board.QuestBoard.Any(static quest => quest.Id == Errand);
    }

    /// <summary>Nothing is left to collect, and the board holds no second one back for it.</summary>
    [Fact]
    public void TheBoardsFirstErrandsPayAsSoonAsTheyAreRunAndComeBackAnotherDay()
    {
        _test.SetStoryLevel(5);
        var board = _test.Player.QuestPoolCollection.GetBoardPool();
        board.PopulateQuests();
        // Copied, because taking the errands empties the board and their ids are compared again
        // the next day.
        var errands = board.QuestBoard.ToList();
        Assert.Equal(3, errands.Count);
        foreach (var errand in errands)
        {
            board.TakeQuest(errand.Id);
            // Counted after taking the errand, so that only what completion pays is measured. With
            // 2 carried and rewards of 3 and 1, at least 6 must be there afterwards.
            var carried = Carried(errand);
            errand.Subjects[0].SetComplete();
            Assert.True(errand.IsRewardCollected);
            // What is drawn for the errand may be more of the same.
            Assert.InRange(Carried(errand), carried + errand.Description.Rewards!.Rewards.Sum(static reward => reward.GetAmount()), int.MaxValue);
        }

        Assert.Equal((0, 0), (_test.World.QuestSystem.CountReadyToClaimRewardQuests(), board.QuestBoard.Count()));
        _test.Advance(86400, step: 86400);
        board.PopulateQuests();
        // Both sides are sorted, since only the set of errands has to match, not their places on
        // the board.
        Assert.Equal(errands.Select(static errand => errand.Id).Order(), board.QuestBoard.Select(static errand => errand.Id).Order());

        // Dice go straight to where they are thrown from.
        int Carried(Quest errand) => errand.Description.Rewards!.Rewards.Select(static reward => reward.Item!.Id)
            .Sum(item => _test.Bag.StackAmount(item) + _test.Player.Character.Equip.StackAmount(item));
    }

    [Fact]
    public void AnErrandFailsWithTheMachineItSparesAndAnotherLeavesAValleyOut()
    {
        _test.Travel("field_to_forest");
        var picnic = Begin("mur_quest_daily_picnic");
        Break("mur_avatar_machine_tripod");
        // The tripod may fall without harm; only the crawler's loss cancels the picnic.
        Assert.True(picnic.IsActive);
        Break("mur_avatar_machine_crawler");
        Assert.True(picnic.IsCanceled);

        var finders = Begin("mur_quest_daily_finders").Subjects[0];
        _test.Travel("isle_to_island");
        Break("mur_avatar_machine_sentry");
        // The same kind of machine is broken in two places: the first kill leaves the count at 0,
        // the second raises it to 1. Only the place differs.
        Assert.Equal(0, finders.GetCurrentAmount());
        _test.Travel("coastline_to_canyon");
        Break("mur_avatar_machine_sentry");
        Assert.Equal(1, finders.GetCurrentAmount());

        void Break(string avatar) => _test.World.WorldEventBus.SendKill(_test.Spawn(avatar), null, "player");
    }

    [Fact]
    public void TheGamesOwnResetsRunOnAnyPlayer()
    {
        _test.Player.Resources["offer_clock"].Amount = 5;
        Begin("mur_quest_daily_records");
        // Forced, so that the migrations run now whether or not they are due.
        _test.Player.RegularMigrations.Run(_test.Player, force: true);
        Assert.Equal((0, false), (_test.Player.Resources["offer_clock"].Amount, _test.World.QuestSystem.HasQuest("mur_quest_daily_records")));
    }

    [Fact]
    public void StacksAreTakenFromEverybodyOrAllButThePlayer()
    {
        var chest = _test.Place<ContainerBuildingModel>("mur_building_storage_chest_1").Inventories;
        chest.Add(_test.NewStack("mur_tools_axe_1"));
        _test.Give("mur_tools_axe_1");
        // Chest and bag hold the same kind of axe, and the durability to match is read from such
        // an axe, so only includingPlayer decides which one stays.
        InventoriesHelper.WipeStacks(_test.World, null, includingPlayer: false, "max_durability", _test.NewWorn("mur_tools_axe_1").MaxDurability);
        Assert.Equal((0, 1), (chest.StackAmount("mur_tools_axe_1"), _test.Bag.StackAmount("mur_tools_axe_1")));
        Assert.Throws<ApplicationException>(() => InventoriesHelper.WipeStacks(_test.World, "", includingPlayer: true));
    }

    /// <summary>
    /// Replacing lets a test begin the same quest twice, after a cancel or a completion. An unknown
    /// id would show up as a null at the first use.
    /// </summary>
    private Quest Begin(string id) => _test.World.QuestSystem.TryCreateAndAddQuest(id, replaceExisting: true)!;
}
