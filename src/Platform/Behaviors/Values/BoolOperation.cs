namespace Murvel.Platform.Behaviors.Values;

/// <summary>What is computed from two booleans.</summary>
public enum BoolOperation
{
    AND,
    OR,
    NAND,
    XOR,
}
