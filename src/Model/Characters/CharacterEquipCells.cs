/*
 * Finds equipment cells by tag and answers questions about the items in them. The constructor
 * looks up all cells but the second quick one, which stays null until SetupSecondQuickCell finds
 * it. The stat getters read the stack in a cell at the moment of the call, so a swapped or broken
 * item counts at once. Unequip and its check work from the character's equipment towards a free
 * cell in its inventories.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>The equipment cells that the game gives a meaning to. Each is null if the character's equipment has no such cell.</summary>
public sealed class CharacterEquipCells
{
    public const string PlayerFaceStatModifierId = "player_face_damage_multiplier";
    public const string PetFaceStatModifierId = "pocket_pet_face_damage_flat";
    public const string PetWeaponStatModifierId = "pocket_pet_weapon_damage_multiplier";
    public const string PetResistanceModifierStatId = "satellite_barrier";

    private const string QuickTag = "quick";

    private readonly CharacterModel _character;

    public CharacterEquipCells(CharacterModel character)
    {
        // Must come before the lookups, which go through this field to reach the equipment.
        _character = character;
        QuickCell = FindCellWithTag(QuickTag);
        CatchBallCell = FindCellWithTag("catch_ball");
        WeaponCell = FindCellWithTag("weapon");
        BackpackCell = FindCellWithTag("backpack");
        PocketPetBand = FindCellWithTag("pocket_pet_band");
        FaceCell = FindCellWithTag("ring1");
        SatelliteCell = FindCellWithTag("satellite");
    }

    public IInventoryCell? QuickCell { get; }
    public IInventoryCell? SecondQuickCell { get; private set; }
    public IInventoryCell? CatchBallCell { get; }
    public IInventoryCell? WeaponCell { get; }
    public IInventoryCell? BackpackCell { get; }
    public IInventoryCell? PocketPetBand { get; }
    public IInventoryCell? FaceCell { get; }
    public IInventoryCell? SatelliteCell { get; }

    /// <param name="output">If given, it is refilled with the stack that the value comes from.</param>
    public static float GetStackStatAndZeroIfBroken(IInventoryCell? cell, string statId, Dictionary<IInventoryStack, float>? output = null)
    {
        // Cleared before the early return, so a result of 0 from an empty cell or a broken item
        // leaves no stack from an earlier call behind.
        output?.Clear();
        if (cell?.Stack is not { } stack || stack is DurabilityInventoryStack { IsBroken: true })
            return 0;

        var value = stack.GetStat(statId);
        output?.Add(stack, value);
        return value;
    }

    /// <summary>Whether the cell holds a broken item that would otherwise give this stat.</summary>
    public static bool CheckBroken(IInventoryCell? cell, string statId) =>
        cell?.Stack is DurabilityInventoryStack { IsBroken: true } stack && stack.GetStat(statId) > 0;

    public IInventoryCell? FindCellWithTag(string tag) => CellsWithTag(tag).FirstOrDefault();

    /// <summary>
    /// Index 1 is the second cell with the quick tag, in the order of the parts and their cells.
    /// Once found it is kept; while it is null, another call searches again.
    /// </summary>
    public void SetupSecondQuickCell() => SecondQuickCell ??= CellsWithTag(QuickTag).ElementAtOrDefault(1);

    /// <summary>
    /// The cell itself is marked broken while the stat is exactly 0, and usable again at any other
    /// amount. Before the setup has found a cell, this does nothing.
    /// </summary>
    public void UpdateSecondQuickCellEnabled() => SecondQuickCell?.IsBroken = _character.Stats.SecondQuickCellEnabled.Amount == 0;

    public float GetFaceDamageMultiplier() => GetStackStatAndZeroIfBroken(FaceCell, PlayerFaceStatModifierId);
    public float GetFacePetDamageFlatModifier() => GetStackStatAndZeroIfBroken(FaceCell, PetFaceStatModifierId);
    public float GetWeaponPetDamageMultiplier() => GetStackStatAndZeroIfBroken(WeaponCell, PetWeaponStatModifierId);
    public float GetSatelliteAbsorbAndZeroIfBroken() => GetStackStatAndZeroIfBroken(SatelliteCell, PetResistanceModifierStatId);

    /// <summary>Finds an item that would help the pet if it were repaired.</summary>
    public bool TryGetBrokenStackWithPetStat([NotNullWhen(true)] out IInventoryStack? stack)
    {
        // The face item goes first: if both are broken and would help, the satellite is reported
        // only after the face item no longer counts as broken.
        stack = CheckBroken(FaceCell, PetFaceStatModifierId) ? FaceCell?.Stack
            : CheckBroken(SatelliteCell, PetResistanceModifierStatId) ? SatelliteCell?.Stack
            : null;
        return stack != null;
    }

    /// <summary>Moves the cell's item into the bag, if there is room.</summary>
    public void Unequip(IInventoryCell? cell)
    {
        // The free cell is sought for this very stack, and without one the item stays where it is.
        if (cell?.Stack is { } stack && _character.Inventories.GetFreeCell(stack) is { } free)
            _character.Equip.DragItemTo(_character, cell, _character.Inventories, free, moveRemainingAmount: true);
    }

    /// <summary>
    /// Only asks whether the move would be allowed and moves nothing. An intact item gives false
    /// even when there is room.
    /// </summary>
    public bool CheckUnequipBrokenStack(IInventoryCell? cell) =>
        cell?.Stack is DurabilityInventoryStack { IsBroken: true } stack
        && _character.Inventories.GetFreeCell(stack) is { } free
        && _character.Inventories.CheckDragItemTo(cell, free);

    /// <summary>
    /// Evaluated lazily, so each search walks the equipment as it is then and stops as soon as the
    /// caller has its cell.
    /// </summary>
    private IEnumerable<IInventoryCell> CellsWithTag(string tag) =>
        _character.Equip.InventoryParts.SelectMany(part => part.Cells).Where(cell => cell.CheckTag(tag));
}
