using Murvel.Model.Items;

namespace Murvel.Client.Places;

/// <summary>A use target with things in it.</summary>
public interface ILootableController
{
    IInventories? Loot { get; }

    bool IsUnlocked { get; }
}
