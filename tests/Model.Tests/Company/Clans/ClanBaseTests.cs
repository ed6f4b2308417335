/*
 * Checks the player's own clan base: how server messages change it, what building actions save and
 * send, and how refused requests are paid back. The constructor merges a full state of one hall
 * and two huts. From there the tests act for the server through Merge and Merger, and for the
 * player through Console and the stash system. Plan lists the buildings as index:id@x,y, which
 * lets a test compare the whole base at once. Reload starts the game again from the saved profile,
 * so things held from before it must be fetched anew.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Network.Clans.Building;
using static Murvel.Model.Tests.Company.ClanGrounds;

namespace Murvel.Model.Tests.Company;

public sealed class ClanBaseTests
{
    private readonly ClanGrounds _base = new();

    public ClanBaseTests() => _base.Merge(isFull: true, State("1", "hall_1", 10, 10), State("2", "hut", 20, 20), State("3", "hut", 22, 20));

    private Player Player => _base.Test.Player;

    private double Now => _base.Test.Clock.Now;

    /// <summary>
    /// Buildings in the way of the server's are removed: the hall moved to 20,19 displaces both
    /// huts, and a new hut at 11,11 displaces the hall. A building with an unknown id disappears
    /// without an error. In a partial message unnamed buildings stay; in a full one they go, as the
    /// last case shows.
    /// </summary>
    [Theory]
    [InlineData("1", "hall_3", 10, 10, false, "1:hall_3@10,10 2:hut@20,20 3:hut@22,20")]
    [InlineData("1", "hut", 12, 10, false, "1:hut@12,10 2:hut@20,20 3:hut@22,20")]
    [InlineData("1", "of_a_later_build", 10, 10, false, "2:hut@20,20 3:hut@22,20")]
    [InlineData("1", "hall_1", 20, 19, false, "1:hall_1@20,19")]
    [InlineData("4", "hut", 11, 11, false, "2:hut@20,20 3:hut@22,20 4:hut@11,11")]
    [InlineData("2", "hut", 20, 20, true, "2:hut@20,20")]
    public void TheServersPictureWinsAndIsSaved(string index, string id, int x, int y, bool isFull, string plan)
    {
        _base.Merge(isFull, State(index, id, x, y));
        Assert.Equal(plan, _base.Plan);
        _base.Reload();
        Assert.Equal(plan, _base.Plan);
    }

    [Fact]
    public void OnlyBuildingsThatChangedAreAskedFor()
    {
        var info = new Shared.Network.Clans.ClanBaseInfoData { BuildingsRevision = [new("1", 1), new("2", 2), new("9", 1)] };

        Assert.True(_base.Merger.TryMakeStateRequest(info, out var request));
        // Building 1 is already at revision 1, 2 has a newer revision and 9 is unknown here.
        // Building 3 is missing from the list and is removed at once, without waiting for the
        // answer.
        Assert.Equal(["2", "9"], request.BuildingIndexes);
        Assert.Equal("1:hall_1@10,10 2:hut@20,20", _base.Plan);

        info.BuildingsRevision = [new("1", 1)];
        Assert.False(_base.Merger.TryMakeStateRequest(info, out _));

        // The game may end before the server hears of a change.
        _base.Console.UpgradeModule(_base["1"], _base["1"].Modules["left"]);
        // The revision still matches, so it is the upgrade made here that calls for a request.
        Assert.True(_base.Merger.TryMakeStateRequest(info, out _));
    }

    /// <summary>The game may end before the server has heard of the site, and the bag be full when it is refused.</summary>
    [Theory]
    [InlineData(false, false, 10)]
    [InlineData(true, false, 3)]
    [InlineData(false, true, 10)]
    public void ASiteStaysUntilTheServerHasDecidedAndARefusedOneIsPaidBackOnce(bool isKnown, bool isOverlapped, int left)
    {
        _base.Test.Give(Wood, 10);
        var site = _base.Console.BuildBuilding(new(30, 30), 0, _base.Test.References.Buildings["hut"], allowPayFromInbox: false).GetServerInstanceId();
        _base.Console.TranslateBuilding(_base[site], new(30, 30), new(31, 31), 0);
        _base.Reload();
        // The full state does not name the new site, which would remove an ordinary building; an
        // untold site has to stay.
        _base.Merge(isFull: true, State("1", "hall_1", 10, 10));
        Assert.Equal(site, Assert.Single(_base.Merger.FindUntoldSites(new())).GetServerInstanceId());

        if (isKnown)
            _base.Merge(isFull: false, State(site, "hut", 31, 31));
        if (isOverlapped)
            _base.Merge(isFull: false, State("4", "hall_1", 30, 30));
        // Run twice to show that the second round pays nothing more. The hut costs 7 of the 10
        // wood: a site the server knows stays and leaves 3, a refused one brings the bag back to
        // 10. That also holds when the server's hall has already pushed the site out.
        for (var i = 0; i < 2; i++)
        {
            _base.Merger.TakeBackSite(site);
            Player.RequestStashSystem.RefundRequestStash(_base.Location.BuilderWriter);
        }

        Assert.Equal((isKnown, left), (_base.Plan.Contains(site), Player.Character.Inventories.StackAmount(Wood)));
    }

    [Fact]
    public void ModulesGrowWithTheirBuildingAndTheirBonusesAreSummed()
    {
        var changes = 0;
        Player.ClanBuildingPassiveBonuses.OnChange += () => changes++;
        _base.Merge(isFull: false, State("1", "hall_2", 10, 10));
        Assert.Equal("library_2", _base["1"].Modules["left"].Description.Id);

        _base.Console.UpgradeModule(_base["1"], _base["1"].Modules["left"]);
        Player.ClanBuildingPassiveBonuses.CacheBonuses(_base.Location);
        Player.ClanBuildingPassiveBonuses.CacheBonuses(_base.Location);
        _base.Reload();

        Assert.Equal(["module 1 left"], _base.Sent);
        // The bonuses are calculated twice from the same base but one change is announced, so
        // listeners hear of a different result and not of each calculation.
        Assert.Equal((5, 0.3f, 1), (Player.ClanBuildingPassiveBonuses.ClanSize, Player.ClanBuildingPassiveBonuses.ExpMod, changes));
        Assert.False(_base["1"].CheckModuleUpgrade(_base["1"].Modules["left"]));
    }

    [Fact]
    public void AMemberDefendsInOnePlaceWithTheServersEquipment()
    {
        _base.Merger.MergeDefenderState(new DefenderChanged { BuildingIndex = "3", DefenceSlotId = "a", Character = Member("m") });
        // The same member now appears in another building. The first slot has to lose both the
        // character and the equipment, or the member would defend twice.
        _base.Merger.MergeDefenderState(new DefenderChanged { BuildingIndex = "1", DefenceSlotId = "b", Character = Member("m") });
        _base.Reload();

        var (left, taken) = (_base["3"].DefenceSlots["a"], _base["1"].DefenceSlots["b"]);
        Assert.True(!left.HasCharacter && left.EquipInventories.IsEmpty());
        var axe = Assert.IsType<DurabilityInventoryStack>(taken.EquipInventories.GetStack(Axe));
        // The server sends durability as a share of the maximum, here one half, while the stack
        // holds points.
        Assert.Equal(("Mr m", axe.MaxDurability / 2, 77), (taken.Name, axe.Durability, axe.InstanceId));

        var state = State("1", "hall_1", 10, 10);
        state.DefenceSlots = null!; // As from a message without them.
        _base.Merge(isFull: false, state);
        Assert.True(taken.HasCharacter);
        // An empty collection says that nobody defends, so the slot is cleared. The null above
        // says nothing about the slots and leaves them as they were.
        state.DefenceSlots = [];
        _base.Merge(isFull: false, state);
        Assert.False(taken.HasCharacter);
    }

    [Fact]
    public void APartlyEatenMealGoesOnFromWhereItStood()
    {
        var fuel = _base["2"].DefenceSlots["a"].Fuel;
        var meal = _base.Test.References.InventoryStacks[Meal];
        var seconds = _base.Test.References.ClanPvPDescription.DefenceSlot.GetSecondsPerFuel(_base.Test.References.InventoryStackStats, Meal);
        // Three quarters of one meal's time have passed since lastTs, so 2.25 of the 3 meals are
        // left.
        fuel.ApplyServerData(Meal, 3, lastTs: Now - 0.75 * seconds, assignTs: 0);
        Assert.Equal(2.25f, fuel.GetFuelAmount(Now), 3);

        Player.Character.Inventories.Add(meal.CreateStack(_base.Test.World, meal.MaxAmount));
        var cell = Player.Character.Inventories.InventoryParts[0].Cells.Find(cell => cell.Stack?.Id == Meal)!;
        fuel.AddFuel(fuel.GetFuelFromCell(cell, Now)!, Now);

        // The meal being eaten still takes up a whole place. With 3 in the slot it accepts the
        // maximum less 3, so 3 of the full stack remain in the cell, and a full slot then offers
        // to take nothing.
        Assert.Equal(3, cell.Stack!.GetAmount());
        Assert.Equal(meal.MaxAmount, fuel.Amount);
        Assert.Null(fuel.GetFuelFromCell(cell, Now));
    }

    [Fact]
    public void AKettleBurnsOnceItHasEnoughWoodAndServesOnceADay()
    {
        var module = _base["1"].Modules["right"];
        var tea = module.ActiveBonus!;
        tea.AddFuel(2, Now);
        // Two wood are too few to light it. With nine more it burns, and of the eleven pieces
        // eight are left after 150 seconds.
        Assert.False(tea.IsActive());
        tea.AddFuel(9, Now);
        _base.Test.Clock.Now += 150;
        Assert.Equal((8, true), (tea.GetFuelAmount(Now), tea.IsActive()));

        Player.Energy.Amount -= 90;
        tea.ApplyBonus(_base["1"], module);

        Assert.Equal((30, false), ((int)Player.Energy.Amount, tea.IsActive()));
        // The later moment is passed as an argument and the clock stays put, so the number of uses
        // is worked out from the given time.
        Assert.Equal(1, tea.GetRemainingUses(Now + tea.GetTimerToResetUses(Now)));
    }

    [Fact]
    public void RefusedItemsComeBackAsTheyWereOnceThereIsRoom()
    {
        var (world, bag) = (_base.Test.World, Player.Character.Inventories);
        var axe = (DurabilityInventoryStack)world.References.InventoryStacks[Axe].CreateStack(world);
        // Worn on purpose, so that the check at the end can tell this axe from a newly made one.
        axe.ChangeDurability(-7);
        var library = _base["1"].Modules["left"];
        _base.Console.AddToModuleCollection(_base["1"], library, Wood, 30, []);
        _base.Console.AddToModuleCollection(_base["1"], library, Wood, 20, []);
        _base.Console.AddToModuleCollection(_base["1"], library, Wood, 25, []);
        _base.Console.AddToModuleCollection(_base["1"], library, Axe, 1, [axe]);
        bag.ClearCells();
        // With each cell taken, the refund below finds no room; it must then stay in the stash,
        // even through the reload, and not be lost.
        while (bag.EmptyCellsCount() > 0)
            bag.Add(world.References.InventoryStacks["mur_tools_pickaxe_1"].CreateStack(world));
        Assert.True(_base.Console.IsWaitingForServerApprove(_base["1"], null));

        var first = _base.Test.Profile.Player.RequestStashSystem.RequestStashes[0].Index;
        // The four requests have consecutive indexes. The second, 20 wood, is confirmed and
        // therefore spent; the others are refused, which makes 30 + 25 = 55 wood and the axe to
        // give back.
        Player.RequestStashSystem.AcceptRequestStash(
            new ResourceConfirmationData { Confirmed = [first + 1], Refunds = [first, first + 2, first + 3] });
        Player.RequestStashSystem.RefundRequestStash(_base.Location.BuilderWriter);
        Assert.Equal(0, bag.StackAmount(Wood));

        _base.Reload();
        // The earlier variable still points to the inventories from before the reload.
        bag = Player.Character.Inventories;
        bag.ClearCells();
        Player.RequestStashSystem.RefundRequestStash(_base.Location.BuilderWriter);

        Assert.Equal((55, axe.Durability), (bag.StackAmount(Wood), ((DurabilityInventoryStack)bag.GetStack(Axe)!).Durability));
        Assert.False(Player.RequestStashSystem.IsAnyRefund() || _base.Console.IsWaitingForServerApprove(_base["1"], null));
    }
}
