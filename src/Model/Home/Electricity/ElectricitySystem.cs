/*
 * Decides which workbenches have electricity by assigning each one that needs power to a generator
 * whose zone covers it. UpdatePowerDistribution is the entry point: it clears the old result,
 * collects generators and requests, serves the requests in sorted order and marks those left
 * without power. The outcome lives partly in the workbenches' stop reasons and partly in
 * _assignedGenerator, which holds indexes into _generators. The query methods combine that outcome
 * with current values, so they describe the last update only as long as nothing has changed since.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>
/// Shares the power of the home's generators among the workbenches in their zones. Nothing is saved. It is recomputed after every
/// change of the buildings, workers or queues, so it keeps its lists.
/// </summary>
public sealed class ElectricitySystem(LocationModel location)
{
    private readonly List<WorkbenchBuildingModel> _workbenches = [];
    private readonly List<GeneratorInfo> _generators = [];
    private readonly List<PowerRequest> _requests = [];
    /// <summary>
    /// Who lacked power before the running update, kept to detect changes at its end.
    /// </summary>
    private readonly HashSet<BaseWorkbench> _previouslyUnpowered = [];
    private readonly List<WorkbenchInZoneInfo> _workbenchesInZoneBuffer = [];

    /// <summary>The generator under which each workbench is listed, whether or not that can supply it.</summary>
    private readonly Dictionary<BaseWorkbench, int> _assignedGenerator = [];

    /// <summary>The last update gave some workbench power, or took it away.</summary>
    public bool DistributionChangedSinceLastUpdate { get; private set; }

    /// <summary>Set during an invasion.</summary>
    public bool GeneratorsDisabled { get; set; }

    /// <summary>
    /// Has to run after a change before the assignments are queried, and recomputes everything from
    /// scratch.
    /// </summary>
    public void UpdatePowerDistribution()
    {
        _assignedGenerator.Clear();
        _previouslyUnpowered.Clear();
        location.Buildings.Populate(_workbenches);
        foreach (var building in _workbenches)
        {
            // The old state has to be read before the next step clears it, otherwise no change
            // could be noticed at the end.
            if (IsUnpowered(building.Workbench))
                _previouslyUnpowered.Add(building.Workbench);
            building.Workbench.SetElectricityUnavailable(false);
        }

        CollectGenerators();
        CollectPowerRequests();

        // Those with the least choice go first, and among them the hungriest.
        _requests.Sort(static (a, b) =>
            (a.AvailableGeneratorCount, b.PowerNeeded, a.Order).CompareTo((b.AvailableGeneratorCount, a.PowerNeeded, b.Order)));
        // For example, a request with 1 generator in reach and a need of 2 goes before one with 2
        // generators and a need of 10, which goes before one with 2 generators and a need of 5.
        foreach (var request in _requests)
            Serve(request);

        // An assignment counts as demand even if the generator couldn't supply it. A generator
        // without workers puts out nothing, so this is how it comes to ask for them.
        for (int i = 0; i < _generators.Count; i++)
            _generators[i].GeneratorWorkbench?.SetHasDemand(_assignedGenerator.ContainsValue(i));
        DistributionChangedSinceLastUpdate = false;
        // Compares only powered with unpowered, so a workbench that merely moves to another
        // generator is no change.
        foreach (var building in _workbenches)
            DistributionChangedSinceLastUpdate |= IsUnpowered(building.Workbench) != _previouslyUnpowered.Contains(building.Workbench);
    }

    /// <summary>
    /// The summed speed of the workers times the building's power per unit of speed.
    /// </summary>
    public double GetPowerOutput(BuildingModel generatorBuilding) =>
        generatorBuilding.CalculateWorkersTotalWorkSpeed() * generatorBuilding.Description.ElectricityPower;

    /// <summary>What one more worker would add.</summary>
    public double GetCharacterPowerOutput(BuildingModel generatorBuilding, CharacterModel character) =>
        generatorBuilding.Work is null ? 0 : character.Stats.WorkSpeedModifier.Amount * generatorBuilding.Description.ElectricityPower;

    /// <summary>-1 for one that the last update didn't count.</summary>
    public int FindGeneratorIndex(BuildingModel generatorBuilding) => _generators.FindIndex(each => each.Building == generatorBuilding);

    /// <summary>The need of all workbenches in its zone, whichever generator serves them.</summary>
    public int GetTotalZoneDemand(BuildingModel generatorBuilding) =>
        location.Buildings.Get<WorkbenchBuildingModel>()
            .Where(building => IsWorkbenchInZone(building, ZoneOf(generatorBuilding))).Sum(building => NeedOf(building.Workbench));

    /// <summary>
    /// Gives the output, the need that is met and the whole need assigned. With an output of 10 and
    /// assigned needs of 6 and 5, the 6 is served and the remaining 4 can't cover the 5, so the
    /// result is 10, 6 and 11. For an uncounted generator the index is -1, which matches no
    /// assignment, so both needs are 0.
    /// </summary>
    public GeneratorStats GetGeneratorStats(BuildingModel generatorBuilding)
    {
        int index = FindGeneratorIndex(generatorBuilding);
        var served = location.Buildings.Get<WorkbenchBuildingModel>().Select(building => building.Workbench)
            .Where(workbench => IsAssigned(workbench, index)).ToList();
        return new GeneratorStats(
            GetPowerOutput(generatorBuilding), served.Where(each => !IsUnpowered(each)).Sum(NeedOf), served.Sum(NeedOf));
    }

    /// <summary>The list is overwritten by the next call.</summary>
    public IReadOnlyList<WorkbenchInZoneInfo> GetWorkbenchesInZone(BuildingModel generatorBuilding)
    {
        _workbenchesInZoneBuffer.Clear();
        int index = FindGeneratorIndex(generatorBuilding);
        var zone = ZoneOf(generatorBuilding);
        // Buildings with a power zone are generators themselves and are left out.
        foreach (var building in location.Buildings.Get<WorkbenchBuildingModel>().Where(each => each.Description.PowerZoneRadius <= 0))
        {
            int need = building.Workbench.GetCurrentRecipePowerConsumption();
            var status = need < 1 ? WorkbenchConnectionStatus.Idle
                : building.Workbench.StopReason == WorkbenchStopReason.None ? WorkbenchConnectionStatus.Powered
                : WorkbenchConnectionStatus.Unpowered;
            // An idle workbench has no assignment, so it is listed under every generator whose
            // zone holds it. One with a need appears only under the generator it is assigned to.
            if (need < 1 ? IsWorkbenchInZone(building, zone) : IsAssigned(building.Workbench, index))
                _workbenchesInZoneBuffer.Add(new(building.Description, need, status));
        }

        return _workbenchesInZoneBuffer;
    }

    /// <summary>The cells that a generator reaches.</summary>
    public BuilderGridRect ZoneOf(BuildingModel generatorBuilding) =>
        BuilderGridRect.Footprint(generatorBuilding, location.Description).Grow(generatorBuilding.Description.PowerZoneRadius);

    /// <summary>Its whole footprint has to be inside.</summary>
    public bool IsWorkbenchInZone(BuildingModel workbenchBuilding, BuilderGridRect zone) =>
        workbenchBuilding.AlignToGrid && zone.Contains(BuilderGridRect.Footprint(workbenchBuilding, location.Description));

    private static bool IsUnpowered(BaseWorkbench workbench) => workbench.StopReason == WorkbenchStopReason.NoElectricity;

    /// <summary>One that stands still for another reason needs nothing.</summary>
    private static int NeedOf(BaseWorkbench workbench) =>
        workbench.StopReason is WorkbenchStopReason.None or WorkbenchStopReason.NoElectricity
            ? Math.Max(workbench.GetCurrentRecipePowerConsumption(), 0)
            : 0;

    private bool IsAssigned(BaseWorkbench workbench, int index) => _assignedGenerator.TryGetValue(workbench, out int at) && at == index;

    /// <summary>
    /// The position in this list is the index that _assignedGenerator stores, so the list must not
    /// be reordered until the next update.
    /// </summary>
    private void CollectGenerators()
    {
        _generators.Clear();
        // While generators are disabled the loop ends at once and the list stays empty, which
        // leaves every request unpowered.
        for (int i = 0; i < location.Buildings.Count && !GeneratorsDisabled; i++)
        {
            if (location.Buildings.Values[i] is { AlignToGrid: true, Description.PowerZoneRadius: > 0 } building)
                _generators.Add(new GeneratorInfo(building, ZoneOf(building), GetPowerOutput(building)));
        }
    }

    private void CollectPowerRequests()
    {
        _requests.Clear();
        foreach (var building in _workbenches)
        {
            if (NeedOf(building.Workbench) is not (var need and > 0))
                continue;

            // Counts zones in reach, whatever power the generators have.
            int generators = 0;
            foreach (var generator in _generators)
                generators += IsWorkbenchInZone(building, generator.Zone) ? 1 : 0;
            // The count before adding serves as a running number. It settles ties, because
            // List.Sort doesn't keep the order of equal elements.
            _requests.Add(new PowerRequest(building, need, generators, _requests.Count));
        }
    }

    /// <summary>Takes the whole need from the generator in reach that has the most left.</summary>
    private void Serve(PowerRequest request)
    {
        int best = -1;
        for (int i = 0; i < _generators.Count; i++)
        {
            // The strict comparison keeps the earlier generator when two have the same power left.
            if (IsWorkbenchInZone(request.Building, _generators[i].Zone)
                && (best < 0 || _generators[i].AvailablePower > _generators[best].AvailablePower))
                best = i;
        }

        // Recorded before the power is checked, so that a generator that is too weak still sees
        // the demand.
        if (best >= 0)
            _assignedGenerator[request.Building.Workbench] = best;
        // A need is never split: 8 stays unserved by generators with 6 and 5 left, although they
        // have 11 together. A failed request deducts nothing, so a later one needing 5 can still
        // be served from the 6. The record is read-only, so a changed copy is written back.
        if (best >= 0 && _generators[best].AvailablePower >= request.PowerNeeded)
            _generators[best] = _generators[best] with { AvailablePower = _generators[best].AvailablePower - request.PowerNeeded };
        else
            request.Building.Workbench.SetElectricityUnavailable(true);
    }

    /// <summary>
    /// AvailablePower starts as the full output and shrinks with each request served.
    /// </summary>
    private readonly record struct GeneratorInfo(BuildingModel Building, BuilderGridRect Zone, double AvailablePower)
    {
        /// <summary>
        /// Null if the building has no workbench of this type; the update then skips the demand
        /// flag.
        /// </summary>
        public ElectricityGeneratorWorkbench? GeneratorWorkbench =>
            (Building as WorkbenchBuildingModel)?.Workbench as ElectricityGeneratorWorkbench;
    }

    private readonly record struct PowerRequest(WorkbenchBuildingModel Building, int PowerNeeded, int AvailableGeneratorCount, int Order);
}
