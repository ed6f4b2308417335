/*
 * Checks the actions in which a character works at a building of the base: sleeping, crafting,
 * gathering and upgrading. The tests queue an action on a character, let time pass in ticks and
 * then compare the character's queue with the building's HasWorkWithWorkers. Both sides have to be
 * released together, however the work ends. SawWithAnOrder prepares the sawhorse with one plank in
 * its queue.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Characters;

public class BaseWorkActionTests
{
    private readonly TestWorld _test = BareBase();

    private CharacterModel Player => _test.Character;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APetSleepsUntilItIsWokenOrItsHouseGoes(bool isHouseRemoved)
    {
        var house = _test.Place<MurvelHouseBuildingModel>("mur_building_house_earth_1");
        var pet = _test.Stage(_test.GivePet("lizard_1").CharacterModel);
        var sleep = pet.SleepAction(_test.Home, house);
        // Sleep has no end of its own: after a thousand seconds it is still the current action.
        _test.TickCharacters(1000);
        Assert.Equal((sleep, true), (pet.Actions.Peek(), house.HasWorkWithWorkers));

        if (isHouseRemoved)
            _test.Home.Buildings.RemoveItem(house.InstanceId);
        else
            sleep.Cancel();

        Assert.Equal((true, false), (pet.Actions.IsEmpty, house.HasWorkWithWorkers));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void WorkAtABenchMakesTheProductUnlessItIsOnlyForShow(bool visualOnly, int planks)
    {
        var saw = SawWithAnOrder();

        Player.ManualCraftAction(_test.Home, saw, visualOnly);
        // The first stretch stops one second short of the recipe, and the next three seconds carry
        // it past the end. Work for show is still going on then, and no plank has been made.
        _test.Advance(saw.Workbench.GetFirstItemRecipeTime() - 1, step: 0.5);
        Assert.True(saw.HasWorkWithWorkers && saw.Workbench.IsProducing());
        _test.Advance(3, step: 0.5);
        Assert.Equal((visualOnly, visualOnly), (!Player.Actions.IsEmpty, saw.HasWorkWithWorkers));
        // Work for show would otherwise hold up the gathering queued next.
        Player.Actions.Clear();
        Player.QuickCraftGatherAction(saw);
        _test.TickCharacters(0.1);

        Assert.Equal((planks, false), (_test.Bag.StackAmount(Plank), saw.HasWorkWithWorkers));
    }

    [Fact]
    public void AProductWaitsInTheBenchUntilTheBagHasRoom()
    {
        var saw = SawWithAnOrder();
        // The bench runs through the recipe by itself here, so the plank is ready before anyone
        // comes to fetch it.
        _test.Run(saw.Workbench, saw.Workbench.GetFirstItemRecipeTime());
        _test.FillBag();

        Assert.Equal(TakeCraftResultReason.NoFreeSpace, Take());
        _test.Bag.ClearCells();

        // The refused attempt has kept the plank in the bench. It is handed over once, and the
        // second attempt finds nothing.
        Assert.Equal([TakeCraftResultReason.Ok, TakeCraftResultReason.NothingToTake], [Take(), Take()]);
        Assert.Equal(1, _test.Bag.StackAmount(Plank));

        TakeCraftResultReason? Take()
        {
            TakeCraftResultReason? outcome = null;
            // Gathering happens in the tick below, so the handler is attached first. A null
            // outcome would mean that it never reported.
            Player.QuickCraftGatherAction(saw).OnGathered += (reason, _, _, _) => outcome = reason;
            _test.TickCharacters(0.1);
            return outcome;
        }
    }

    [Fact]
    public void AnUpgradeNeedsAllItsMaterialsAndHappensOnce()
    {
        const string Bench = "mur_building_workshop_equipworkbench_1";
        var bench = _test.Place(Bench);
        var upgrades = 0;
        _test.Builder.OnBuildingUpgrade += (_, _) => upgrades++;
        Upgrade();
        Assert.Equal((0, true), (upgrades, Player.Actions.IsEmpty));

        // Sets each material to exactly the amount asked for. The upgrade before this had none and
        // ended without effect.
        foreach (var (stackId, amount) in bench.Collection!.Description.Collections)
            bench.Collection.Set(stackId, amount);
        Upgrade();
        // The old model is passed in again, and the count must stay at 1.
        Upgrade();

        Assert.Equal((1, true), (upgrades, Player.Actions.IsEmpty));
        Assert.NotEqual(Bench, _test.Again<BuildingModel>(bench).Description.Id);

        void Upgrade()
        {
            Player.UpgradeBuildingAction(_test.Home, bench);
            _test.TickCharacters(0.1);
        }
    }

    [Fact]
    public void AWorkerWhoGotFasterLeavesNoSpeedBehind()
    {
        var work = new WorkModel(_test.World);
        work.AddWorker(Player);
        Player.Stats.WorkSpeedModifier.SetWorkTaskLevelModifier(0.5);
        // The worker's speed rose after it was added. Removing it must take off what was added
        // then and not the present value, or 90 seconds would no longer come out as 90.
        work.RemoveWorker(Player);
        Assert.Equal(90, work.CalculateTimeModifiedByWorkSpeedOrReturnOriginalTime(90));

        work.AddWorker(Player);
        // Added with the bonus of 0.5, the worker makes it 90 / 1.5 = 60.
        Assert.Equal(60, work.CalculateTimeModifiedByWorkSpeedOrReturnOriginalTime(90));
    }

    private WorkbenchBuildingModel SawWithAnOrder()
    {
        var saw = _test.Place<WorkbenchBuildingModel>(Sawhorse);
        // The price has to be in hand before the plank is queued.
        _test.GivePriceOf(Plank);
        _test.Queue(saw.Workbench, Plank);
        return saw;
    }
}
