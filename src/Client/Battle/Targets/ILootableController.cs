namespace Murvel.Client.Battle.Targets;

/// <summary>A use target with things in it.</summary>
public interface ILootableController
{
    IInventories? Loot { get; }

    bool IsUnlocked { get; }
}
