/*
 * Reads and writes the same variable, so a shared one changes for other tasks too.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Takes the sign off a number.</summary>
public sealed class DoubleAbs : Assignment
{
    public SharedDouble doubleVariable = new();

    /// <summary>
    /// Swaps in a new variable, leaving the old one's value untouched.
    /// </summary>
    public override void OnReset() => doubleVariable = new();

    protected override void Assign() => doubleVariable.Value = Math.Abs(doubleVariable.Value);
}
