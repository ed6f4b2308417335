/*
 * Holds the attitude, sight and distance tests that tasks share, and the way to halt a character.
 * Detects picks between a plain range check and HasInViewCone, depending on whether the other is
 * in stealth.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Questions about characters that several tasks ask.</summary>
public static class CharacterTests
{
    /// <summary>
    /// Asks how the subject regards the other, not the reverse; an empty array matches nothing.
    /// </summary>
    public static bool HasAttitude(this CharacterModel subject, CharacterModel other, Attitude[] attitudes) =>
        Array.IndexOf(attitudes, subject.GetRelationTo(other).Attitude) >= 0;

    /// <param name="angle">Degrees from one edge of the view to the other.</param>
    public static bool HasInViewCone(this CharacterModel viewer, Vector3 point, float radius, float angle)
    {
        var toPoint = point - viewer.Position;
        var distance = toPoint.Length();
        var forward = Vector3.Transform(Vector3.UnitZ, Euler.Yaw(viewer.Rotation.Y));
        // A point on the viewer counts as straight ahead, which avoids dividing by zero. The clamp
        // keeps rounding errors from turning Acos into NaN.
        var cosine = distance < 1e-15f ? 1 : Math.Clamp(Vector3.Dot(forward, toPoint) / distance, -1, 1);
        // The angle is halved because it spans both sides: 90 allows 45 degrees either way.
        return distance <= radius && MathF.Acos(cosine) * Euler.ToDegrees <= angle / 2;
    }

    /// <summary>All around within its range, but only ahead if the other sneaks.</summary>
    public static bool Detects(this CharacterModel viewer, CharacterModel other)
    {
        var radius = other.AdjustDetectionRadius(viewer.ViewRange);
        return other.States.Stealth.Activated
            ? viewer.HasInViewCone(other.Position, radius, viewer.Stats.ViewAngle.Amount)
            : viewer.Position.IsInRange(other.Position, radius);
    }

    public static float DistanceTo(this CharacterModel character, CharacterModel other) =>
        Vector3.Distance(character.Position, other.Position);

    public static void DropActions(this CharacterModel character)
    {
        character.Actions.Clear();
        character.Movement.Reset();
    }
}
