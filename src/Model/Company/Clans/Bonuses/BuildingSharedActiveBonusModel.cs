using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>A bonus in which each member has an amount of their own.</summary>
public abstract class BuildingSharedActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world)
{
    public event Action? OnMembersAmountsChanged;

    /// <summary>By the member's uid.</summary>
    public IReadOnlyDictionary<string, int> MembersAmounts => Data.MembersAmounts;

    /// <summary>The player's uid as a member, if there is an amount for it.</summary>
    private string? OwnEntry => World.Clans.MyClan?.PlayerUid is { } uid && MembersAmounts.ContainsKey(uid) ? uid : null;

    public override int GetFactApplyAmount()
    {
        if (OwnEntry is { } uid)
            Amount = MembersAmounts[uid];
        return (int)Amount;
    }

    public override void Empty() => SetFactAmount(0);

    public void SetFactAmount(int value)
    {
        if (OwnEntry is { } uid)
            Amount = Data.MembersAmounts[uid] = value;
    }

    public void ApplyServerData(
        int fuelAmount, double lastFuelTs, bool fuelIsTicking, double amount, IEnumerable<KeyValuePair<string, int>>? membersAmounts)
    {
        ApplyServerData(fuelAmount, lastFuelTs, fuelIsTicking, amount);
        if (membersAmounts is null)
            return;

        Data.MembersAmounts.Clear();
        foreach (var (uid, value) in membersAmounts)
            Data.MembersAmounts[uid] = value;
        OnMembersAmountsChanged?.Invoke();
    }
}
