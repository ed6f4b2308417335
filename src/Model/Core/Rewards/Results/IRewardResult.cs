namespace Murvel.Model.Core;

/// <summary>What an award granted.</summary>
public interface IRewardResult
{
    /// <summary>The key of the reward's kind.</summary>
    string Type { get; }
}
