using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>On something that can be used: tells a character where to stand for it.</summary>
public sealed class EntryPointContainer : Component
{
    /// <summary>Metres that a character keeps from a box.</summary>
    private const float BoxGap = 0.1f;

    private Vector3 _currentPosition;

    /// <summary>Where characters turn to. Its own object, unless the template names another.</summary>
    [AllowNull]
    public Transform Origin
    {
        get => field ?? Transform;
        set;
    }

    /// <summary>Places to stand; the nearest is taken.</summary>
    public List<Transform> EntryPoints { get; set; } = [];

    /// <summary>Without entry points, characters stand this far from the origin; negative: at the touch collider.</summary>
    public float EntryRadius { get; set; } = -1;

    public Collider? EntryBoundingTouchCollider { get; set; }

    public ColliderBounds? EntryBoundingTouchColliderBounds { get; set; }

    /// <summary>Where pets stand to work.</summary>
    public List<Collider> WorkerEntryPoints { get; set; } = [];

    /// <summary>Size of the ground around the object within which a worker takes the nearest place; further off it draws one.</summary>
    public Vector2 BoundsForWorkerEntryPoints { get; set; }

    public TriggerEventManager? EntryTrigger { get; set; }

    public float SelectionDecalRadius { get; set; } = 1;

    /// <summary>Else the decal is drawn over the terrain.</summary>
    public bool RegularSorting { get; set; }

    /// <summary>Call it after moving the object.</summary>
    public void UpdatePosition()
    {
        _currentPosition = Transform.Position;
        EntryBoundingTouchColliderBounds?.InvalidateCache();
    }

    /// <summary>Tells the colliders apart for whoever edits the object.</summary>
    public void RenameColliders()
    {
        for (var i = 0; i < WorkerEntryPoints.Count; i++)
            WorkerEntryPoints[i].Owner.Name = $"WorkerCollider ({i})";
        EntryBoundingTouchCollider?.Owner.Name = "EntryBoundingTouchCollider";
        Owner.Name = "EntryPoint";
    }

    public Vector3 GetInteractionPoint(Vector3 from)
    {
        Transform? nearest = null;
        foreach (var point in EntryPoints)
        {
            if (IsNearer(point, nearest, from))
                nearest = point;
        }

        if (nearest is not null)
            return nearest.Position;

        var origin = Origin.Position;
        if (EntryRadius >= 0)
        {
            var away = (from - origin).xz();
            away = away.Length() > 1e-5f ? Vector2.Normalize(away) : Vector2.Zero;
            return (origin.xz() + away * EntryRadius).ToV3(from.Y);
        }

        if (EntryBoundingTouchCollider.Alive())
            return GetPointOnBound(from, EntryBoundingTouchCollider);
        return EntryBoundingTouchColliderBounds.Alive() ? GetPointOnBound(from, EntryBoundingTouchColliderBounds.GetWorldBounds()) : origin;
    }

    public Vector3 GetInteractionPointForWorker(Vector3 from)
    {
        Collider? place = null;
        if (new Area(_currentPosition.xz() - BoundsForWorkerEntryPoints / 2, BoundsForWorkerEntryPoints).Contains(from.xz()))
        {
            foreach (var candidate in WorkerEntryPoints)
            {
                if (candidate.Alive() && IsNearer(candidate.Transform, place?.Transform, from))
                    place = candidate;
            }
        }
        else if (WorkerEntryPoints.Count > 0)
        {
            place = WorkerEntryPoints[Stage.Random.Range(0, WorkerEntryPoints.Count)];
        }

        return place.Alive() ? GetPointOnBound(from, place) : GetInteractionPoint(from);
    }

    private static bool IsNearer(Transform candidate, Transform? best, Vector3 from) =>
        best is null || Vector3.DistanceSquared(candidate.Position, from) < Vector3.DistanceSquared(best.Position, from);

    private static Vector3 GetPointOnBound(Vector3 from, Collider collider) =>
        GetPointOnBound(from, collider.WorldBounds);

    /// <summary>Just before the box, on the way to the middle of its bottom.</summary>
    private static Vector3 GetPointOnBound(Vector3 from, Bounds box)
    {
        var bottom = box.Center with { Y = box.Min.Y };
        if (from.IsInRangeXZ(bottom, 0.01f))
            return bottom;

        // The way ends in the middle of the box, so it enters where it has crossed the last of the three pairs of faces.
        var (way, half) = (bottom - from, box.Size / 2);
        var entry = 0f;
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) > half[axis])
                entry = Math.Max(entry, 1 - half[axis] / MathF.Abs(way[axis]));
        }

        return from.MoveTowards(bottom, Math.Max(entry * way.Length() - BoxGap, 0));
    }
}
