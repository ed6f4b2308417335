using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how far one can walk straight towards a point.</summary>
public sealed class BrkRaycastNavMesh : SimpleAction
{
    public SharedVector3 from = new();
    public SharedVector3 target = new();
    public SharedVector3 result = new();

    protected override void Apply() => result.Value = Context.Paths.Raycast(from.Value, target.Value);
}
