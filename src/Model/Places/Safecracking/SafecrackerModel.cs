/*
 * Tracks one safe through its stages, all derived from the SafeId, StartTs and IsSafeOpen kept in
 * the data. SetSafe resets the stage, StartCracking stamps the clock and FinishCracking opens the
 * safe and fills its loot object. The remaining time is computed on demand and nothing here
 * watches it, so reaching zero opens nothing until FinishCracking is called.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Places;

/// <summary>The one safe at the safecracker's: placed, then being cracked, then open. The window takes the prices.</summary>
public sealed class SafecrackerModel(SafecrackerData data, World world)
{
    public event Action? OnChange;
    public event Action? OnSafeChanged;
    public event Action? OnStartCracking;
    public event Action? OnFinishCracking;

    public SafecrackerDescription Description { get; } = world.References.SafecrackerDescription;
    public string? SafeId => data.SafeId;
    public bool HasSafe => !string.IsNullOrEmpty(SafeId);
    /// <summary>
    /// A StartTs of 0 stands for not started, which is why SetSafe writes 0.
    /// </summary>
    public bool IsCrackingStarted => data.StartTs > 0;
    public bool IsSafeCracking => HasSafe && IsCrackingStarted && !data.IsSafeOpen;
    public bool IsSafeOpen => HasSafe && data.IsSafeOpen;

    /// <summary>Seconds.</summary>
    public double GetRemainingTime() =>
        !HasSafe || IsSafeOpen ? 0
        : !IsCrackingStarted ? Description.UnlockTime
        : Math.Max(0, (float)(data.StartTs + Description.UnlockTime - world.TsNow.Now));

    /// <summary>Whether the player can pay for finishing at once.</summary>
    public bool CheckRemainingPrice(Player player, out TimePriceCalculator.State timePrice) =>
        Description.FastUnlockPrice.CheckTime((ulong)GetRemainingTime(), player, out timePrice);

    /// <param name="safeId">Null to clear the place.</param>
    public void SetSafe(string? safeId)
    {
        // All three fields are written before the events, so that listeners see the new safe
        // closed and its time unstarted.
        data.SafeId = safeId;
        data.StartTs = 0;
        data.IsSafeOpen = false;
        OnChange?.Invoke();
        OnSafeChanged?.Invoke();
    }

    /// <summary>
    /// With an UnlockTime of 600 and a start at 1000, GetRemainingTime gives 450 at 1150. Another
    /// call stamps the clock anew and the full time runs again.
    /// </summary>
    public void StartCracking()
    {
        data.StartTs = world.TsNow.Now;
        OnChange?.Invoke();
        OnStartCracking?.Invoke();
    }

    public void FinishCracking()
    {
        // A repeated call stops here, so the reward is not awarded twice for one placed safe.
        if (!HasSafe || IsSafeOpen)
            return;

        data.IsSafeOpen = true;
        // The safe counts as open even if the current location has no such loot object; then no
        // reward is awarded.
        if (GetSaveLootObject() is { } safe)
            Fill(safe);
        OnFinishCracking?.Invoke();
        OnChange?.Invoke();
    }

    /// <summary>The opened safe in the current location.</summary>
    public LootObjectModel? GetSaveLootObject() =>
        world.GlobalMap.Current?.LootObjects.GetValues().FirstOrDefault(loot => loot.Description.Id == Description.SafeLootObjectId);

    public void OnInventoriesChanged(IInventories inventories) => OnChange?.Invoke();

    private void Fill(LootObjectModel safe)
    {
        safe.Inventories.ClearCells();
        // Take-only is lifted while the reward goes in, and afterwards set as the loot object's
        // description says.
        safe.Inventories.SetTakeOnly(false);
        if (Description.SafeReward is { } reward)
            world.Providers.Analytics.SendResourceGained(reward.Award(safe, world), "safecracker", null);
        safe.Inventories.SetTakeOnly(safe.Description.TakeOnly);
        safe.UnlockModel.Lock();
    }
}
