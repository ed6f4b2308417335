namespace Murvel.Platform.Behaviors.Values;

/// <summary>Keeps a number between two others; if they are the wrong way round, the maximum wins.</summary>
public sealed class DoubleClamp : Assignment
{
    public SharedDouble doubleVariable = new();
    public SharedDouble minValue = new();
    public SharedDouble maxValue = new();

    public override void OnReset() => doubleVariable = minValue = maxValue = new();

    protected override void Assign() => doubleVariable.Value = Math.Min(Math.Max(doubleVariable.Value, minValue.Value), maxValue.Value);
}
