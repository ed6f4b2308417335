/*
 * Turns the saved level of bought slots into a number of cells through a list in the shared pet
 * settings.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Pets;

/// <summary>The cells for pets that the player has bought.</summary>
public sealed class PetVaultModel(PetVaultData data, World world)
{
    public event Action? OnSlotsLeveledUp;

    public int BoughtSlotsLevel => data.BoughtSlotsLevel;

    private List<int> SlotsByLevel => world.References.PetsCommon.BoughtPetSlotsCount;

    /// <summary>
    /// Level 1 reads index 0. Level 0 gives index -1, for which ElementAtOrDefault returns 0, and a
    /// level past the end reads the last entry.
    /// </summary>
    public int GetBoughtSlotsCount() => SlotsByLevel.ElementAtOrDefault(Math.Min(BoughtSlotsLevel, SlotsByLevel.Count) - 1);

    public bool CanLevelUpSlots() => BoughtSlotsLevel < SlotsByLevel.Count;

    public void LevelUpSlots()
    {
        data.BoughtSlotsLevel++;
        GameLog.Info($"Pet vault slots leveled up:{BoughtSlotsLevel}");
        OnSlotsLeveledUp?.Invoke();
    }
}
