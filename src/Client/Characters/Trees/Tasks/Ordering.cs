namespace Murvel.Client.Characters;

/// <summary>How a level or rank is compared with a number.</summary>
public enum Ordering
{
    LessThan,
    Equal,
    GreaterThan,
}

public static class OrderingExtension
{
    public static bool Holds(this Ordering ordering, int value, int other) => value.CompareTo(other) == (int)ordering - 1;
}
