using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>A trail that a quest lays from one point to another.</summary>
/// <param name="decorId">Names the decor that draws it.</param>
/// <param name="instantBlink">It shows at once, instead of when it is used.</param>
public sealed class TrailmarkModel(string decorId, Vector3 startPos, Vector3 targetPos, string trailmarkTag, bool instantBlink)
{
    public event Action<TrailmarkModel>? OnUse;

    public string DecorId => decorId;

    public Vector3 StartPos => startPos;

    public Vector3 TargetPos => targetPos;

    public string TrailmarkTag => trailmarkTag;

    public bool InstantBlink => instantBlink;

    public bool CanUse => !instantBlink;

    public bool IsUsed { get; private set; }

    public void SetUsed()
    {
        IsUsed = true;
        OnUse?.Invoke(this);
    }
}
