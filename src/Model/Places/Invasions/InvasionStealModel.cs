using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>Decides which store an attacker goes to and what it takes there: always the item that attackers value most.</summary>
public sealed class InvasionStealModel(World world, InvasionStatisticsModel statistics)
{
    /// <summary>The buildings that can still be robbed. It isn't saved: the scene makes it anew when it resumes an attack.</summary>
    private readonly List<BuildingUnit> _state = [];

    public void CreateState(LocationModel location)
    {
        _state.Clear();
        var available = 0;
        foreach (var building in location.Buildings.Values)
        {
            var count = GetCellsCountToSteal(building, out var weight);
            if (count > 0)
                _state.Add(new BuildingUnit(building) { StealWeight = weight });
            available += count;
        }

        statistics.SetAvailableStacksToSteal(available);
    }

    /// <param name="maxWeight">That of the most valued among them.</param>
    public int GetCellsCountToSteal(BuildingModel building, out int maxWeight)
    {
        var spoils = SpoilsIn(building).ToList();
        maxWeight = spoils.Select(spoil => spoil.Kind.InvasionStealWeight).Append(0).Max();
        return spoils.Count;
    }

    /// <summary>The most tempting building, of equal ones the first. Those that are empty drop out for good.</summary>
    /// <param name="omitExecutor">Whether reserved buildings count too.</param>
    public BuildingUnit? GetBuildingUnitForSteal(bool omitExecutor)
    {
        _state.RemoveAll(unit => IsOpen(unit) && !SpoilsIn(unit.Item).Any());
        return _state.Where(IsOpen).MaxBy(unit => unit.StealWeight);

        bool IsOpen(BuildingUnit unit) => omitExecutor || unit.Executor is null;
    }

    public BuildingModel? SetBuildingForSteal(CharacterModel executor)
    {
        var unit = GetBuildingUnitForSteal(omitExecutor: false);
        unit?.Executor = executor;
        return unit?.Item;
    }

    public void ReturnBuildingForSteal(CharacterModel executor) => _state.Find(unit => unit.Executor == executor)?.Executor = null;

    /// <summary>Moves up to one full stack to the attacker.</summary>
    public bool TryStealFromBuilding(CharacterModel executor, BuildingModel building, out int stolen)
    {
        stolen = 0;
        if (BestSpoilIn(building) is not { } spoil)
            return false;

        stolen = spoil.MoveTo(executor.Inventories);
        statistics.RegisterSteal(executor, spoil.Kind, stolen);
        GetCellsCountToSteal(building, out var weight);
        _state.Find(unit => unit.Item == building)?.StealWeight = weight;
        return true;
    }

    /// <summary>Destroys up to one full stack.</summary>
    public void RemoveStackFromBuilding(BuildingModel building)
    {
        if (BestSpoilIn(building) is { } spoil)
            statistics.RegisterAdditionalSteal(spoil.Kind, spoil.Destroy());
    }

    /// <summary>The player has died: the losses are brought up to half of what the attackers could have carried.</summary>
    public void StealAdditionalStacks()
    {
        var attackers = statistics.RegisteredAttackers.Values;
        var owed = attackers.Sum(attacker => attacker.MaxStealStacks) / 2 - attackers.Sum(attacker => attacker.StolenStacks.Count);
        for (; owed > 0 && GetBuildingUnitForSteal(omitExecutor: true) is { } unit; owed--)
            RemoveStackFromBuilding(unit.Item);
    }

    /// <summary>Of equally valued ones, the earlier in this order is taken: a warehouse from its end, a chest from its start.</summary>
    private static IEnumerable<Spoil> ContentsOf(BuildingModel building) => building switch
    {
        WarehouseBuildingModel warehouse => Enumerable.Reverse(warehouse.WarehouseInventory.Cells)
            .Where(cell => cell.Amount >= 1)
            .Select(cell => new WarehouseSpoil(cell)),
        ContainerBuildingModel { Inventories: { InventoryParts: [var first, ..] } inventories } => first.Cells
            .Where(cell => !cell.IsEmpty())
            .Select(cell => cell.Stack)
            .OfType<IInventoryStack>()
            .Select(stack => new ContainerSpoil(inventories, stack)),
        _ => [],
    };

    private IEnumerable<Spoil> SpoilsIn(BuildingModel building)
    {
        var level = world.Player.BattlepassLevel;
        return ContentsOf(building).Where(spoil => spoil.Kind.MinBpLvlToSteal <= level && level <= spoil.Kind.MaxBpLvlToSteal);
    }

    private Spoil? BestSpoilIn(BuildingModel building) => SpoilsIn(building).MaxBy(spoil => spoil.Kind.InvasionStealWeight);

    /// <summary>A building that can be robbed, and the attacker that has reserved it.</summary>
    public sealed class BuildingUnit(BuildingModel item)
    {
        public BuildingModel Item { get; } = item;

        public int StealWeight { get; set; }

        public CharacterModel? Executor { get; set; }
    }

    /// <summary>One cell's worth of goods. Both operations return the amount that left the building.</summary>
    private abstract record Spoil(InventoryStackDescription Kind)
    {
        public abstract int MoveTo(IInventories target);

        public abstract int Destroy();
    }

    private sealed record WarehouseSpoil(WarehouseCell Cell) : Spoil(Cell.StackDescription)
    {
        public override int MoveTo(IInventories target) => Cell.TakeAmount(Kind.MaxAmount, target);

        public override int Destroy() => Cell.DepleatAmount(Kind.MaxAmount);
    }

    private sealed record ContainerSpoil(IInventories Inventories, IInventoryStack Stack) : Spoil(Stack.GetDescription())
    {
        public override int MoveTo(IInventories target) => Inventories.MoveStackAmount(Kind.Id, Stack.GetAmount(), target);

        public override int Destroy() => Inventories.RemoveStackAmount(Kind.Id, Stack.GetAmount(), null);
    }
}
