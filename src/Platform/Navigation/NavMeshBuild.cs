using Murvel.Platform.Routines;

namespace Murvel.Platform.Navigation;

/// <summary>A rebuild of the ground on a worker.</summary>
public sealed class NavMeshBuild : IOperation
{
    internal NavMeshBuild()
    {
    }

    /// <summary>Raised on the main thread, once the new ground counts.</summary>
    public event Action? Completed;

    public bool IsDone { get; private set; }

    internal void Finish()
    {
        IsDone = true;
        Completed?.Invoke();
    }
}
