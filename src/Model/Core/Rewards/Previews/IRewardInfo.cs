using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>What a reward will give, as a flat list for a window. Made by <see cref="RewardInfo.Create"/>.</summary>
[TypeFamily(typeof(IReward), typeof(World))]
public interface IRewardInfo
{
    List<SingleRewardInfo> GetInfo();

    /// <summary>Appends the entries; when rebuilding, nested previews are rebuilt first.</summary>
    void BuildRewardInfo(bool rebuild);

    /// <summary>Replaces the entries by those that hold now.</summary>
    void RebuildRewardInfo();

    /// <summary>Whether the entries may be out of date.</summary>
    bool IsRebuildRewardNeeded();

    void ClearRewardInfo();
}
