/*
 * Checks how generators share power among mills and how that decides whether a mill works. The
 * helpers place a generator, usually manned, and mills with a paid rod in their queue.
 * UpdatePowerDistribution must run after the layout or the invasion flag changes, and the tests
 * then read stop reasons, generator statistics and the change flag.
 */
using Murvel.Model.Home;
using static Murvel.Model.Tests.Home.BaseFixture;

namespace Murvel.Model.Tests.Home;

/// <summary>A generator gives 30 with one worker and reaches 5 cells. A small mill needs 10, a large one 20.</summary>
public class ElectricityTests
{
    private const string Rod = "mur_resourse_secondary_rod_4";

    private readonly TestWorld _test = BareBase();

    private ElectricitySystem Power => _test.Builder.ElectricitySystem!;

    /// <summary>
    /// With the generator at 10, a mill at 15 is still in reach and one at 16 is not. Workers are
    /// wanted wherever a mill is in the zone, so the unmanned generator in the third row asks for
    /// them too.
    /// </summary>
    [Theory]
    [InlineData(15, true, WorkbenchStopReason.None)]
    [InlineData(16, true, WorkbenchStopReason.NoElectricity)]
    [InlineData(15, false, WorkbenchStopReason.NoElectricity)]
    public void AMillRunsWhollyInsideTheZoneOfAMannedGenerator(int x, bool isManned, WorkbenchStopReason reason)
    {
        var generator = Generator(10, isManned);
        var mill = Mill(x, 10, isLarge: false);
        Power.UpdatePowerDistribution();
        Assert.Equal(reason, mill.StopReason);
        _test.Run(mill, 100);

        Assert.Equal(reason == WorkbenchStopReason.None, mill.HasOutput());
        Assert.Equal(x == 15, generator.Workbench.ShouldAssignWorkers());
    }

    [Fact]
    public void AnOverloadedGeneratorServesTheHungriestFirst()
    {
        var generator = Generator(10);
        // Demand is 10 + 10 + 20 = 40 against 30. The large mill takes 20 first, the first small
        // one takes the last 10, and the second gets nothing.
        RegularWorkbench[] mills = [Mill(12, 10, isLarge: false), Mill(12, 12, isLarge: false), Mill(12, 14, isLarge: true)];
        Power.UpdatePowerDistribution();

        Assert.Equal([true, false, true], mills.Select(mill => mill.StopReason == WorkbenchStopReason.None));
        Assert.Equal(new GeneratorStats(30, 30, 40), Power.GetGeneratorStats(generator));
        Assert.Equal(GeneratorGridStatus.Overload, Power.GetGeneratorStats(generator).Status);
        Assert.Equal(WorkbenchConnectionStatus.Unpowered, Power.GetWorkbenchesInZone(generator)[1].Status);
    }

    [Fact]
    public void AMillWithAChoiceLeavesAGeneratorToOneWithout()
    {
        Generator(10);
        Generator(20);
        // The mill at 15 reaches both generators, the one at 6 only the first. If both drew on the
        // first, they would need 40 of its 30, so the mill at 15 must use the other.
        RegularWorkbench[] mills = [Mill(15, 10, isLarge: true), Mill(6, 10, isLarge: true)];
        Power.UpdatePowerDistribution();

        Assert.All(mills, mill => Assert.Equal(WorkbenchStopReason.None, mill.StopReason));
        var power = Power;
        Assert.Equal(0, Garbage.Of(power.UpdatePowerDistribution));
    }

    [Fact]
    public void AChangeIsReportedOnce()
    {
        Generator(10);
        Mill(12, 10, isLarge: false);
        List<bool> changes = [];
        // Only rounds two and four switch the flag. The third repeats true and must report no
        // change.
        foreach (bool isInvaded in (bool[])[false, true, true, false])
        {
            Power.GeneratorsDisabled = isInvaded;
            Power.UpdatePowerDistribution();
            changes.Add(Power.DistributionChangedSinceLastUpdate);
        }

        Assert.Equal([false, true, false, true], changes);
    }

    private WorkbenchBuildingModel Generator(int x, bool isManned = true)
    {
        var generator = _test.Place<WorkbenchBuildingModel>("mur_building_functional_generator_4", new(x, 10));
        if (isManned)
            generator.AddWorker(_test.Character);
        return generator;
    }

    /// <summary>
    /// The rod is paid for and queued because an empty queue would stop the mill with NoRecipe and
    /// hide the electricity result.
    /// </summary>
    private RegularWorkbench Mill(int x, int z, bool isLarge)
    {
        var mill =
            _test.PlaceWorkbench<RegularWorkbench>(isLarge ? "mur_building_production_rod_5" : "mur_building_production_rod_4", new(x, z));
        _test.GivePriceOf(Rod);
        _test.Queue(mill, Rod);
        return mill;
    }
}
