/*
 * Computes and compares for the value tasks. Both number overloads of Apply share Compute, the int
 * one after handling a zero divisor itself. DoubleComparison joins Approximately and Holds.
 */
using System.Numerics;

namespace Murvel.Platform.Behaviors.Values;

/// <summary>The operations of the tasks that compute. An unknown operation gives the first operand.</summary>
public static class Arithmetic
{
    /// <summary>Division by zero gives 0, and the remainder of it the value itself.</summary>
    public static int Apply(NumberOperation operation, int a, int b) => (operation, b) switch
    {
        (NumberOperation.Divide, 0) => 0,
        (NumberOperation.Modulo, 0) => a,
        _ => unchecked((int)Compute<long>(operation, a, b)),
    };

    /// <summary>
    /// Zero gets no special care here: 1 / 0 is infinity and 1 % 0 is NaN.
    /// </summary>
    public static double Apply(NumberOperation operation, double a, double b) => Compute(operation, a, b);

    public static bool Apply(BoolOperation operation, bool a, bool b) => operation switch
    {
        BoolOperation.AND => a && b,
        BoolOperation.OR => a || b,
        BoolOperation.NAND => !(a && b),
        BoolOperation.XOR => a != b,
        _ => a,
    };

    /// <summary>
    /// The caller decides what equal means; the order relations compare a and b exactly and ignore
    /// it.
    /// </summary>
    public static bool Holds(NumberRelation relation, double a, double b, bool equal) => relation switch
    {
        NumberRelation.LessThan => a < b,
        NumberRelation.LessThanOrEqualTo => a <= b,
        NumberRelation.EqualTo => equal,
        NumberRelation.NotEqualTo => !equal,
        NumberRelation.GreaterThanOrEqualTo => a >= b,
        NumberRelation.GreaterThan => a > b,
        _ => false,
    };

    /// <summary>
    /// The tolerance grows with the numbers: near 1000 it is about 0.001. The floor of 8 *
    /// float.Epsilon lets 0 equal 0, as the comparison is strict.
    /// </summary>
    public static bool Approximately(float a, float b) =>
        Math.Abs(a - b) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    /// <summary>
    /// For int operands T is long, so int.MinValue / -1 gives 2147483648 and wraps in the caller's
    /// cast instead of throwing.
    /// </summary>
    private static T Compute<T>(NumberOperation operation, T a, T b) where T : INumber<T> => operation switch
    {
        NumberOperation.Add => a + b,
        NumberOperation.Subtract => a - b,
        NumberOperation.Multiply => a * b,
        NumberOperation.Divide => a / b,
        NumberOperation.Min => T.Min(a, b),
        NumberOperation.Max => T.Max(a, b),
        NumberOperation.Modulo => a % b,
        _ => a,
    };
}
