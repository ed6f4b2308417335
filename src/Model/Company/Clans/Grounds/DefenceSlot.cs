/*
 * Wraps the saved data of one defence post: who holds it, with which equipment, look, fuel, stats
 * and damage. The plain properties read and write the shared data object directly, while
 * equipment, look and fuel are models built over parts of that same object. SetCharacter fills the
 * post and ResetCharacter empties it; both report through OnCharacterChanged, which also passes on
 * changes of the look. Fuel reports through its own event.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>Where the copy of a member's character defends a clan building.</summary>
public sealed class DefenceSlot
{
    private readonly DefenceSlotData _data;

    public DefenceSlot(BuildingDefenceSlotDescription description, DefenceSlotData data, World world)
    {
        var references = world.References;
        (Description, _data) = (description, data);
        EquipInventories = new Inventories(data.Equip, world);
        // Must follow the creation of EquipInventories, since it adds the inventory to that object
        // if the saved data brought none.
        InitInventories(references.Inventories[references.ClanPvPDescription.DefenceSlot.InventoryId], EquipInventories);
        Customization = new CustomizationModel(data.Customization, references.Customization);
        Customization.OnChange += () => OnCharacterChanged?.Invoke();
        Fuel = new DefenceSlotFuel(data.Fuel, references);
    }

    /// <summary>The defender or its look has changed.</summary>
    public event Action? OnCharacterChanged;

    public BuildingDefenceSlotDescription Description { get; }

    public IInventories EquipInventories { get; }

    public CustomizationModel Customization { get; }

    public DefenceSlotFuel Fuel { get; }

    public bool HasCharacter => !string.IsNullOrEmpty(MemberUid);

    public string? MemberUid => _data.MemberUid;

    public string? Name => _data.Name.Value;

    public IReadOnlyDictionary<string, float> Stats => _data.Stats;

    /// <summary>
    /// Setting it raises no event, and neither do IsDead and Position.
    /// </summary>
    public int Damage
    {
        get => _data.Damage;
        set => _data.Damage = value;
    }

    public bool IsDead
    {
        get => _data.IsDead;
        set => _data.IsDead = value;
    }

    /// <summary>Where a dead defender lies.</summary>
    public Vector3 Position
    {
        get => new(_data.Position.X, _data.Position.Y, _data.Position.Z);
        set => _data.Position = new Vector3Data { X = value.X, Y = value.Y, Z = value.Z };
    }

    public static void InitInventories(InventoryDescription description, IInventories inventories)
    {
        // Saved parts are kept, so a second call adds nothing.
        if (inventories.InventoryParts.Count == 0)
            inventories.AddInventory(null, description);
    }

    /// <summary>Saved stats that aren't given stay.</summary>
    public void SetCharacter(string? memberUid, string? name, IReadOnlyDictionary<string, float> stats)
    {
        // Compared before the assignment below, because MemberUid and Name read the very data that
        // it overwrites.
        var changed = memberUid != MemberUid || name != Name || stats.Count != _data.Stats.Count;
        (_data.MemberUid, _data.Name.Value) = (memberUid, name);
        // With a=5, b=2 saved and a=5, b=3 given, only b is written, and the event comes once.
        foreach (var (id, value) in stats.Where(stat => stat.Value != _data.Stats.GetValueOrDefault(stat.Key)))
        {
            _data.Stats[id] = value;
            changed = true;
        }

        if (changed)
            OnCharacterChanged?.Invoke();
    }

    public void ResetCharacter()
    {
        (_data.MemberUid, _data.Name.Value, _data.Damage, _data.IsDead) = (null, null, 0, false);
        // Fuel.Reset raises its event at once, so uid, name and stats are cleared first and its
        // listeners already find HasCharacter false.
        _data.Stats.Clear();
        Fuel.Reset();
        EquipInventories.ClearCells();
        Customization.Reset();
        OnCharacterChanged?.Invoke();
    }
}
