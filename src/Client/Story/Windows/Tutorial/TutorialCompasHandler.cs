using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Story;

/// <summary>Somebody's wish for the guiding line. Register it again after a change.</summary>
public sealed class TutorialCompasHandler
{
    public int Priority { get; set; }

    public Transform? Target { get; set; }

    /// <summary>Counts without a target; zero is none.</summary>
    public Vector3 TargetPosition { get; set; }
}
