using System.Numerics;

namespace Murvel.Platform.Animation;

/// <summary>How each bone of a rig is turned and moved away from its place at rest.</summary>
internal sealed class BodyPose
{
    private readonly Quaternion[] _turns;
    private readonly Vector3[] _moves;

    /// <summary>Begins at rest.</summary>
    public BodyPose(Rig rig)
    {
        Rig = rig;
        _turns = new Quaternion[rig.Bones.Count];
        _moves = new Vector3[rig.Bones.Count];
        Rest();
    }

    public Rig Rig { get; }

    public Span<Quaternion> Turns => _turns;

    /// <summary>In heights of the body.</summary>
    public Span<Vector3> Moves => _moves;

    /// <summary>How much the body is kept on the ground, 0 to 1.</summary>
    public float Grounded { get; set; }

    public void Rest()
    {
        Turns.Fill(Quaternion.Identity);
        Moves.Clear();
        Grounded = 1;
    }

    public void CopyFrom(BodyPose other)
    {
        other.Turns.CopyTo(Turns);
        other.Moves.CopyTo(Moves);
        Grounded = other.Grounded;
    }

    public void Blend(BodyPose other, float share)
    {
        if (share <= 0)
            return;
        for (var i = 0; i < _turns.Length; i++)
        {
            _turns[i] = Quaternion.Lerp(_turns[i], other._turns[i], share);
            _moves[i] = Vector3.Lerp(_moves[i], other._moves[i], share);
        }
        Grounded = float.Lerp(Grounded, other.Grounded, share);
    }
}
