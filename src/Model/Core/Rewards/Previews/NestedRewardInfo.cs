namespace Murvel.Model.Core;

/// <summary>A preview that shows the previews of other rewards.</summary>
public abstract class NestedRewardInfo(IEnumerable<IReward> rewards, World world) : RewardInfo
{
    protected List<IRewardInfo> Nested { get; } = [.. rewards.Select(reward => Create(reward, world))];

    public override bool IsRebuildRewardNeeded() => Nested.Exists(preview => preview.IsRebuildRewardNeeded());

    public override void ClearRewardInfo()
    {
        base.ClearRewardInfo();
        Nested.ForEach(preview => preview.ClearRewardInfo());
    }

    /// <summary>Those of the nested previews that are shown now.</summary>
    protected virtual List<IRewardInfo> GetShown() => Nested;

    protected sealed override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild)
    {
        var shown = GetShown();
        if (rebuild)
            shown.ForEach(preview => preview.RebuildRewardInfo());
        return shown.SelectMany(preview => preview.GetInfo());
    }
}
