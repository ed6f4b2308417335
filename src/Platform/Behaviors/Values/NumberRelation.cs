namespace Murvel.Platform.Behaviors.Values;

/// <summary>How two numbers are compared.</summary>
public enum NumberRelation
{
    LessThan,
    LessThanOrEqualTo,
    EqualTo,
    NotEqualTo,
    GreaterThanOrEqualTo,
    GreaterThan,
}
