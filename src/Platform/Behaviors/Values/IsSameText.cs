namespace Murvel.Platform.Behaviors.Values;

/// <summary>Compares two texts; null counts as empty.</summary>
public sealed class IsSameText : ConditionalTask
{
    public SharedString string1 = new();
    public SharedString string2 = new();

    public override BehaviorStatus OnUpdate() => ((string1.Value ?? "") == (string2.Value ?? "")).ToStatus();
}
