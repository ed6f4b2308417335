namespace Murvel.Platform.Behaviors.Values;

/// <summary>What is computed from two numbers.</summary>
public enum NumberOperation
{
    Add,
    Subtract,
    Multiply,
    Divide,
    Min,
    Max,
    Modulo,
}
