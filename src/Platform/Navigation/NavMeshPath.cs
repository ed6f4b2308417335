using System.Numerics;

namespace Murvel.Platform.Navigation;

public enum NavMeshPathStatus
{
    Complete,

    /// <summary>It ends as near to the target as one can get.</summary>
    Partial,
    Invalid,
}

/// <summary>The corners of a way over the ground, the start included. An object can be filled again and again.</summary>
public sealed class NavMeshPath
{
    private readonly List<Vector3> _corners = [];

    public NavMeshPathStatus Status { get; internal set; } = NavMeshPathStatus.Invalid;

    public IReadOnlyList<Vector3> Corners => _corners;

    public float Length
    {
        get
        {
            var length = 0f;
            for (var i = 1; i < _corners.Count; i++)
                length += Vector3.Distance(_corners[i - 1], _corners[i]);
            return length;
        }
    }

    internal List<Vector3> Points => _corners;

    public void Clear()
    {
        _corners.Clear();
        Status = NavMeshPathStatus.Invalid;
    }
}
