namespace Murvel.Platform.Behaviors.Values;

/// <summary>Compares two numbers; those that differ only below single precision are equal.</summary>
public sealed class DoubleComparison : ConditionalTask
{
    public NumberRelation operation;
    public SharedDouble double1 = new();
    public SharedDouble double2 = new();

    public override void OnReset() => (operation, double1.Value, double2.Value) = (default, 0, 0);

    public override BehaviorStatus OnUpdate()
    {
        var (a, b) = (double1.Value, double2.Value);
        return Arithmetic.Holds(operation, a, b, Arithmetic.Approximately((float)a, (float)b)).ToStatus();
    }
}
