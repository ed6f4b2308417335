using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Staging;

/// <summary>Marks the ground where a blow will land in some seconds.</summary>
public sealed class BrkShowAttackRadius : InstantAction
{
    public SharedVector3 position = new();
    public SharedFloat period = new();
    public SharedFloat radius = new();

    protected override bool Try() => CircleAreaFieldController.Show(Context.GameManager, position.Value, radius.Value, period.Value);
}
