using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>A rule that compares a fact of the device, on the left, with a value of its own.</summary>
public abstract class ComparingRuleDescription(RawNode node) : MatchingRuleDescription(node)
{
    protected Comparison Comparison { get; } = node.GetEnum<Comparison>("comparison");

    public static bool CheckComparison(int left, Comparison comparison, int right) => comparison switch
    {
        Comparison.Greater => left > right,
        Comparison.EGreater => left >= right,
        Comparison.Equal => left == right,
        Comparison.ELess => left <= right,
        Comparison.Less => left < right,
        Comparison.NotEqual => left != right,
        _ => throw new ArgumentOutOfRangeException(nameof(comparison)),
    };
}

public enum Comparison
{
    Greater,
    EGreater,
    Equal,
    ELess,
    Less,
    NotEqual,
}
