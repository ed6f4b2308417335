namespace Murvel.Model.Core;

/// <summary>The base of all results.</summary>
public abstract class RewardResult(string type) : IRewardResult
{
    public string Type { get; } = type;

    protected ArgumentException InvalidMerge() => new($"{GetType().Name} Merge invalid");
}
