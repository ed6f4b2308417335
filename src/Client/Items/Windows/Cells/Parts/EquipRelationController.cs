/*
 * Compares a stack with the best one equipped and shows the mark only when the result is Higher.
 * Init subscribes to changes of the equipment, each of which repeats the comparison for the
 * remembered stack, and Dispose ends that.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Templates;

namespace Murvel.Client.Items;

/// <summary>The mark on an item that is better than what the player wears in its place.</summary>
public sealed class EquipRelationController : ControllerBase
{
    private World? _world;
    private IInventoryStack? _inventoryStack;

    [NotAuthored] public EquipRelationEnum Relation { get; private set; }

    public void Init(GameManager manager)
    {
        // Keeps a second Init from subscribing twice. It also forgets the stack, so SetStack
        // belongs after Init.
        Dispose();
        _world = manager.RunningWorld;
        _world.Player.Character.Equip.InventoryStackAdded += OnEquipChanged;
        _world.Player.Character.Equip.InventoryStackRemoved += OnEquipChanged;
    }

    public void Dispose()
    {
        _world?.Player.Character.Equip.InventoryStackAdded -= OnEquipChanged;
        _world?.Player.Character.Equip.InventoryStackRemoved -= OnEquipChanged;
        // Only after unsubscribing, which reaches the equipment through this field.
        _world = null;
        SetStack(null);
    }

    public void SetStack(IInventoryStack? stack)
    {
        _inventoryStack = stack;
        if (stack is null || _world is null)
        {
            SetRelation(EquipRelationEnum.Same);
            return;
        }

        var isCompared = EquipEffectiveness.GetBestEquippedEffectivenessValue(stack, _world, out var best);
        // The result of CompareTo is cast straight to the enum, whose numbers must therefore match
        // it. If either value can't be had, the stack counts as Same.
        SetRelation(isCompared && EquipEffectiveness.TryGetMostStackEffectiveValue(stack, _world, out var value)
            ? (EquipRelationEnum)value.CompareTo(best)
            : EquipRelationEnum.Same);
    }

    public void SetRelation(EquipRelationEnum relation)
    {
        Relation = relation;
        Owner.SetActive(relation == EquipRelationEnum.Higher);
    }

    private void OnEquipChanged(IInventoryStack changed) => SetStack(_inventoryStack);
}
