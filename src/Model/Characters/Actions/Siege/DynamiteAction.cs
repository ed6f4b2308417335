/*
 * Plants dynamite in one go once the attach time has run out: it spends the charges, gives the
 * reward, marks the building and tells the scene. From Init on, even while waiting in the queue,
 * it listens to the cells that hold the charges, and a change in any of them cancels it. Every
 * ending, whether completed, cancelled or cleared, detaches those listeners.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>Dynamite that has been planted, and whose explosion is up to the scene.</summary>
public readonly record struct DynamiteLocationActionSetEventParams(
    BuildingModel Building, ToolDescription Tool, WeaponDescription? Weapon, CharacterModel Character);

/// <summary>Plants as many charges of dynamite on a building as it takes.</summary>
public sealed class DynamiteAction(
    CharacterModel character, BuildingModel building, ToolDescription tool, WeaponDescription? weapon, IReadOnlyList<IInventoryCell> cells,
    World world)
    : CharacterAction("dynamite", character, world)
{
    private double _elapsedTime;

    public event Action<DynamiteLocationActionSetEventParams>? OnDynamiteSet;

    /// <summary>Raised when the character's queue is cleared.</summary>
    public event Action? OnPlantingCancelled;

    public BuildingModel Building { get; } = building;
    public ToolDescription Tool { get; } = tool;
    public WeaponDescription? Weapon { get; } = weapon;

    /// <summary>Seconds.</summary>
    public float AttachDuration => Tool.StartTime * Building.DestructToolCost;

    /// <summary>
    /// Cancel ends here too, so this one override detaches the cells for both endings; clearing
    /// does it in OnClear.
    /// </summary>
    public override void CallCompleted()
    {
        Detach();
        base.CallCompleted();
    }

    protected override void OnInit()
    {
        foreach (var cell in cells)
            cell.Changed += OnToolStackChanged;
    }

    protected override void OnClear()
    {
        OnPlantingCancelled?.Invoke();
        Detach();
    }

    protected override void OnUpdate(double dt)
    {
        _elapsedTime += dt;
        // Somebody else may have mined the building in the meantime. Cancelling here leaves the
        // charges unspent.
        if (Building.DynamiteAttached)
            Cancel();
        else if (_elapsedTime >= AttachDuration)
            Plant();
    }

    private void Plant()
    {
        // Has to come before the spending, or a change that the action makes to its own cells
        // would cancel it halfway.
        Detach();
        SpendCharges();
        if (Building.UseDestructToolRewardId is { Length: > 0 } rewardId)
            World.References.Rewards[rewardId].Reward.Award(Character, World);
        Building.DynamiteAttached = true;
        OnDynamiteSet?.Invoke(new(Building, Tool, Weapon, Character));
        CallCompleted();
    }

    /// <summary>
    /// Empties cells in order and takes only the rest from the last. With a cost of 5 and stacks of
    /// 3 and 4, the first is removed, leaving 2 to pay, and the second drops to 2. A stack that
    /// matches the rest exactly is removed, not left at 0.
    /// </summary>
    private void SpendCharges()
    {
        var left = Building.DestructToolCost;
        for (var i = 0; i < cells.Count && left > 0; i++)
        {
            if (cells[i].Stack is not { } stack)
                continue;

            var amount = stack.GetAmount();
            if (left < amount)
                stack.ChangeAmount(-left);
            else
                cells[i].Remove();
            left -= amount;
        }
    }

    private void OnToolStackChanged(IInventoryCell cell) => Cancel();

    private void Detach()
    {
        foreach (var cell in cells)
            cell.Changed -= OnToolStackChanged;
    }
}
