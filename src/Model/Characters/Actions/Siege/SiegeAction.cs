/*
 * Finds the means to break a building and carries out a single blow with a tool. The search is
 * static and needs no action. The blow has two phases timed by one clock: a wind-up until Strike,
 * then a recovery until completion. The tool's cell is watched from Init on, but a change in it
 * cancels the action only before the blow has landed.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>What a character can break a building with: one tool, or enough dynamite in one or more cells.</summary>
public sealed record SiegeMeans(ToolDescription Tool, IInventoryStack Stack, IReadOnlyList<IInventoryCell> Cells);

/// <summary>One blow with a tool against a building.</summary>
public sealed class SiegeAction : CharacterAction
{
    private readonly LocationModel _location;
    private readonly IInventoryCell _cell;
    private double _elapsedTime;
    private float _startTime;
    private float _endingTime;
    private bool _damaged;

    public SiegeAction(
        CharacterModel character, BuildingModel building, LocationModel location, Tool tool, IInventoryCell cell, World world)
        : base("siege", character, world)
    {
        (Building, _location, Tool, _cell) = (building, location, tool, cell);
        Unbroken = true;
    }

    /// <summary>Raised after the blow, with true if it destroyed the building.</summary>
    public event Action<bool, Tool>? OnDamaged;

    public BuildingModel Building { get; }
    public Tool Tool { get; }

    /// <summary>Searches the bag and then the equipment for a working tool of the building's kind, or for enough dynamite.</summary>
    public static SiegeMeans? FindSiegeTool(BuildingModel building, CharacterModel character)
    {
        // Dynamite may be spread over cells. With a cost of 5 and stacks of 2, 2 and 4, the sum
        // reaches 8 at the third, and all three cells are returned with the third one's stack.
        var dynamiteCells = new List<IInventoryCell>();
        var charges = 0;
        foreach (var cell in character.Inventories.InventoryParts.Concat(character.Equip.InventoryParts).SelectMany(part => part.Cells))
        {
            if (cell.Stack is not { } stack || cell.CheckStackBroken() || stack.GetDescription() is not { ToolDescription: { } tool } item
                || !item.ToolTags.Contains(building.DestructToolTag))
                continue;
            // An ordinary tool is enough by itself and ends the search, even if some dynamite was
            // already counted. Otherwise the order of the cells decides which means is found.
            if (!tool.IsDynamite)
                return new SiegeMeans(tool, stack, [cell]);

            dynamiteCells.Add(cell);
            charges += stack.GetAmount();
            if (charges >= building.DestructToolCost)
                return new SiegeMeans(tool, stack, dynamiteCells);
        }

        return null;
    }

    /// <summary>
    /// Reached by cancelling as well as by finishing, so the cell is released either way.
    /// </summary>
    public override void CallCompleted()
    {
        Detach();
        base.CallCompleted();
    }

    protected override void OnInit()
    {
        (_startTime, _endingTime) = Tool.GetTimes(Character);
        _cell.StackAdded += OnToolCellChanged;
        _cell.StackRemoved += OnToolCellChanged;
    }

    protected override void OnClear() => Detach();

    protected override void OnUpdate(double dt)
    {
        _elapsedTime += dt;
        if (!_damaged && _elapsedTime >= _startTime)
            Strike();
        // Strike has set the clock back to 0, so the ending time counts from the blow. With an
        // ending time of 0 the action completes in the same update.
        if (_damaged && _elapsedTime >= _endingTime)
            CallCompleted();
    }

    /// <summary>
    /// The flag is set before the tool is used: if wear changes the cell, OnToolCellChanged then
    /// lets the recovery run on.
    /// </summary>
    private void Strike()
    {
        (_elapsedTime, _damaged) = (0, true);
        Building.DamageBuilding(Tool.Description.ToolDamage);
        (Building as TrapBuildingModel)?.CallOnDamageToTrap(Character);
        if (Building.SpikesDamage > 0)
        {
            var center = Building.GetWorldPositionAlignedToGrid(_location.Description, 0.5f, 0.5f, 0);
            Character.Hit(new HitParams { Damage = Building.SpikesDamage, SourcePosition = center, BuildingId = Building.Description.Id });
        }

        // A tool of the building's kind wears by the building's cost, any other by 1. It is read
        // before Tool.Use, which may empty the cell; an empty cell counts as the wrong kind.
        var isMadeForIt = _cell.Stack?.GetDescription().ToolTags.Contains(Building.DestructToolTag) == true;
        Tool.Use(Character, isMadeForIt ? Building.DestructToolCost : 1);
        // Any health below 1 is reported as destroyed.
        OnDamaged?.Invoke(Building.Health < 1, Tool);
    }

    private void OnToolCellChanged(IInventoryCell cell, IInventoryStack stack)
    {
        if (!_damaged)
            Cancel();
    }

    private void Detach()
    {
        _cell.StackAdded -= OnToolCellChanged;
        _cell.StackRemoved -= OnToolCellChanged;
    }
}
