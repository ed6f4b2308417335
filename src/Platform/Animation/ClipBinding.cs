/*
 * Ties a clip's tracks to bone indices once, in the constructor, so that playing needs no search
 * by name. Apply then walks these links and lays one moment of the clip over a pose. Bone 0 gets
 * no link; its travel comes only from RootBetween, which reads the "root" track directly.
 */
using System.Numerics;

namespace Murvel.Platform.Animation;

/// <summary>Knows which bones of a rig the tracks of a clip move.</summary>
internal sealed class ClipBinding
{
    private readonly List<Link> _links = [];
    private readonly AnimationClip _clip;

    public ClipBinding(AnimationClip clip, Rig rig)
    {
        _clip = clip;
        foreach (var track in clip.Tracks)
        {
            // In an alternating clip the left side runs half a length behind: 0.5 s in a clip of 1
            // s.
            var half = clip.Alternates ? clip.Length / 2 : 0;
            if (rig.Find(track.Bone) is >= 0 and var bone)
            {
                // The root's way is handed over, not shown.
                if (bone == 0)
                    continue;
                _links.Add(new Link(track, bone, false, 0));
                var opposite = track.Bone.EndsWith("_r", StringComparison.Ordinal) ? rig.Find(track.Bone[..^1] + "l") : -1;
                // A right-hand track drives the left bone too, mirrored and delayed, unless the
                // clip has a track for that bone.
                if (clip.Alternates && opposite >= 0 && !Array.Exists(clip.Tracks, other => other.Bone == rig.Bones[opposite].Name))
                    _links.Add(new Link(track, opposite, true, half));
                continue;
            }
            if (rig.Find(track.Bone + "_r") is >= 0 and var right)
                _links.Add(new Link(track, right, false, 0));
            if (rig.Find(track.Bone + "_l") is >= 0 and var left)
                _links.Add(new Link(track, left, true, half));
        }
    }

    /// <summary>Puts the clip's moment over a pose; bones that it doesn't know stay as they are.</summary>
    public void Apply(BodyPose pose, float time, float share = 1)
    {
        var at = _clip.Wrap(time);
        foreach (var link in _links)
        {
            // The delay can lead past the end, as 0.7 + 0.5 = 1.2 in a clip of 1 s, so the sum is
            // wrapped again.
            var moment = link.Delay == 0 ? at : _clip.Wrap(at + link.Delay);
            var turn = link.Track.TurnAt(moment);
            var move = link.Track.MoveAt(moment);
            if (link.IsMirrored)
            {
                // Mirrored across the body's middle plane: turns about x stay, those about y and z
                // change sign.
                turn = new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W);
                move.X = -move.X;
            }
            pose.Turns[link.Bone] = share >= 1 ? turn : Quaternion.Lerp(pose.Turns[link.Bone], turn, share);
            pose.Moves[link.Bone] = share >= 1 ? move : Vector3.Lerp(pose.Moves[link.Bone], move, share);
        }
        pose.Grounded = float.Lerp(pose.Grounded, _clip.IsGrounded ? 1 : 0, share);
    }

    /// <summary>How far the root goes between two moments, in heights of the body and as seen from the first one.</summary>
    public (Vector3 Way, Quaternion Turn) RootBetween(float from, float to)
    {
        if (Array.Find(_clip.Tracks, static track => track.Bone == "root") is not { } root)
            return (Vector3.Zero, Quaternion.Identity);
        var (way, turn) = (Vector3.Zero, Quaternion.Identity);
        var (start, end) = (_clip.Wrap(from), _clip.Wrap(to));
        // The clip began anew in between: 0.9 to 1.1 in a loop of 1 s is measured as 0.9 to 1,
        // then 0 to 0.1.
        if (end < start)
        {
            Add(start, _clip.Length);
            start = 0;
        }
        Add(start, end);
        return (way, turn);

        void Add(float first, float last)
        {
            // Each stretch is seen from its own first moment, then turned by what was gathered
            // before, so both add up in the frame of the start.
            var back = Quaternion.Conjugate(root.TurnAt(first));
            way += Vector3.Transform(Vector3.Transform(root.MoveAt(last) - root.MoveAt(first), back), turn);
            turn = Quaternion.Normalize(turn * back * root.TurnAt(last));
        }
    }

    private readonly record struct Link(ClipTrack Track, int Bone, bool IsMirrored, float Delay);
}
