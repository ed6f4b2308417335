/*
 * Bends a two-bone arm towards a place and turn in the world, each with its own weight. The caller
 * sets the goal and weights, then calls Apply, which starts from the arm's present pose and so
 * must run after the bones were posed. Reach opens the elbow to the right distance, then swings
 * the whole arm.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

public enum Hand
{
    Left,
    Right,
}

/// <summary>Bends an arm so that its hand gets to a place in the world.</summary>
internal sealed class HandReach(Skeleton skeleton, Hand hand)
{
    /// <summary>
    /// If one of the three bones isn't found, Apply does nothing.
    /// </summary>
    private readonly Transform? _upper = skeleton.Find(hand == Hand.Left ? "upper_arm_l" : "upper_arm_r");
    private readonly Transform? _lower = skeleton.Find(hand == Hand.Left ? "lower_arm_l" : "lower_arm_r");
    private readonly Transform? _hand = skeleton.Find(hand == Hand.Left ? "hand_l" : "hand_r");

    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; }

    public float PositionWeight { get; set; }

    public float RotationWeight { get; set; }

    public void Apply()
    {
        if (_upper is null || _lower is null || _hand is null)
            return;
        // Worked out before Reach, which carries the hand along and changes its turn.
        var wanted = Quaternion.Slerp(_hand.Rotation, Rotation, Math.Clamp(RotationWeight, 0, 1));
        if (PositionWeight > 0)
            Reach(Vector3.Lerp(_hand.Position, Position, Math.Min(PositionWeight, 1)));
        if (RotationWeight > 0)
            _hand.Rotation = wanted;
    }

    private void Reach(Vector3 goal)
    {
        var (shoulder, elbow, wrist) = (_upper!.Position, _lower!.Position, _hand!.Position);
        var (upper, lower) = (Vector3.Distance(shoulder, elbow), Vector3.Distance(elbow, wrist));
        // Keeps a triangle possible: bones of 0.3 and 0.25 allow 0.051 to 0.549. A goal farther
        // off is only pointed at.
        var distance = Math.Clamp(Vector3.Distance(shoulder, goal), MathF.Abs(upper - lower) + 0.001f, upper + lower - 0.001f);

        // The elbow opens or closes in the plane in which the arm is bent already.
        var axis = Vector3.Cross(elbow - shoulder, wrist - elbow);
        // A straight arm has no plane of its own, so the upper arm's side axis stands in.
        if (axis.LengthSquared() < 1e-8f)
            axis = -_upper.Right;
        var bentNow = AngleBetween(shoulder - elbow, wrist - elbow);
        // Law of cosines: bones of 0.3 and 0.4 with a distance of 0.5 need an elbow of 90 degrees.
        var bentThen = MathF.Acos(Math.Clamp((upper * upper + lower * lower - distance * distance) / (2 * upper * lower), -1, 1));
        _lower.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), bentNow - bentThen) * _lower.Rotation;
        // Must follow the elbow's turn, as it reads where the hand has come to.
        _upper.Rotation = Between(_hand.Position - shoulder, goal - shoulder) * _upper.Rotation;
    }

    private static float AngleBetween(Vector3 a, Vector3 b) =>
        MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(a), Vector3.Normalize(b)), -1, 1));

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        var turn = new Quaternion(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to));
        // Opposite directions leave no axis and a length near zero, which can't be normalized, so
        // nothing is turned.
        return turn.LengthSquared() < 1e-8f ? Quaternion.Identity : Quaternion.Normalize(turn);
    }
}
