using System.Collections.Concurrent;

namespace Murvel.Model.Core;

/// <summary>Nothing worth reporting was granted.</summary>
public sealed class EmptyRewardResult(string type) : RewardResult(type)
{
    private static readonly ConcurrentDictionary<string, EmptyRewardResult> Cache = new();

    /// <summary>The shared result of a kind.</summary>
    public static EmptyRewardResult Instance(string type) => Cache.GetOrAdd(type, static type => new EmptyRewardResult(type));
}
