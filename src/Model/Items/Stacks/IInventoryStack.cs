using Murvel.Shared.Data;

namespace Murvel.Model.Items;

public delegate void InventoryStackChangedHandler(IInventoryStack stack);

public delegate void InventoryStackAmountChangedHandler(IInventoryStack stack, int oldAmount, int newAmount);

/// <summary>One pile of one item type in one place. It reads and writes its saved record in place.</summary>
public interface IInventoryStack
{
    /// <summary>The amount or the durability changed. Stats and augmentations change silently.</summary>
    event InventoryStackChangedHandler? Changed;

    event InventoryStackAmountChangedHandler? AmountChanged;

    /// <summary>The item's id.</summary>
    string Id { get; }

    /// <summary>"limited", "single" or "durability".</summary>
    string Type { get; }

    /// <summary>It lies in loot, and the player has not taken it yet.</summary>
    bool IsLoot { get; set; }

    void SetLocatedCell(InventoryCell? cell);
    InventoryStackDescription GetDescription();
    InventoryStackData GetData();

    int GetAmount();
    int MaxAmount();

    /// <returns>The part of the difference that didn't fit or wasn't there.</returns>
    int ChangeAmount(int diff);

    bool IsEmpty();
    bool IsEquipment();

    /// <summary>Whether <see cref="Merge"/> may take from the other stack, room or not.</summary>
    bool CheckMerge(IInventoryStack stack);

    /// <summary>Takes as many items as fit from the other stack.</summary>
    void Merge(IInventoryStack stack);

    bool LooksEqual(IInventoryStack? other);

    int GetLevel();
    void SetLevel(int level);

    /// <summary>Saves a value for this stack, if the stat can change.</summary>
    void SetStat(string statId, float value);

    /// <summary>With level, spread and augmentations; 0 for a stat that the item lacks.</summary>
    float GetStat(string statId);

    bool HasStat(string statId);

    /// <summary>A new list of the ids of the item's stats and of those that its augmentations add.</summary>
    List<string> GetStats();

    /// <summary>Sets a stat's place in its spread, from -1 to 1.</summary>
    void SetFluct(string statId, float fluct);

    float GetFluct(string statId);

    /// <summary>Sets a stat's spread as a relative bonus: 0.08 is 8 %.</summary>
    void SetFluctModifier(string statId, float modifier);

    float GetFluctModifier(string statId);
    bool HasFluct(string statId);

    void AddAugmentation(IInventoryStack stack);
    void RemoveAugmentation(IInventoryStack stack);
    IReadOnlyList<IInventoryStack> GetAugmentations();

    /// <summary>An equal stack with a record of its own, in no cell.</summary>
    IInventoryStack Clone();
}
