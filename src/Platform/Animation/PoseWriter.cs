using System.Numerics;

namespace Murvel.Platform.Animation;

/// <summary>Puts a pose on the bones and the body on the ground.</summary>
internal sealed class PoseWriter(Skeleton skeleton)
{
    private readonly Vector3[] _joints = new Vector3[skeleton.Rig.Bones.Count];
    private readonly Quaternion[] _turns = new Quaternion[skeleton.Rig.Bones.Count];
    private float? _restHeight;

    public void Write(BodyPose pose)
    {
        var bones = skeleton.Rig.Bones;
        var sunk = pose.Grounded > 0 ? Lowest(pose) - (_restHeight ??= Lowest(new BodyPose(skeleton.Rig))) : 0;
        for (var i = 1; i < bones.Count; i++)
        {
            var bone = skeleton.Bones[i];
            var place = bones[i].Position - bones[bones[i].Parent].Position + pose.Moves[i] * skeleton.Rig.Height;
            if (bones[i].Parent == 0)
                place.Y -= sunk * pose.Grounded;
            bone.LocalPosition = place;
            bone.LocalRotation = Quaternion.Normalize(pose.Turns[i]);
        }
    }

    /// <summary>Takes the pose over from the bones, wherever they are.</summary>
    public void Read(BodyPose pose)
    {
        var bones = skeleton.Rig.Bones;
        for (var i = 1; i < bones.Count; i++)
        {
            pose.Turns[i] = skeleton.Bones[i].LocalRotation;
            pose.Moves[i] = (skeleton.Bones[i].LocalPosition - bones[i].Position + bones[bones[i].Parent].Position) / skeleton.Rig.Height;
        }
        pose.Grounded = 0;
    }

    /// <summary>The lowest point of the flesh, had the hips not moved at all: what a clip moves them up is meant to be above the ground.</summary>
    private float Lowest(BodyPose pose)
    {
        var bones = skeleton.Rig.Bones;
        var lowest = float.MaxValue;
        for (var i = 0; i < bones.Count; i++)
        {
            var parent = bones[i].Parent;
            if (parent < 0)
            {
                (_joints[i], _turns[i]) = (bones[i].Position, Quaternion.Identity);
                continue;
            }
            var way = bones[i].Position - bones[parent].Position;
            if (parent != 0)
                way += pose.Moves[i] * skeleton.Rig.Height;
            _joints[i] = _joints[parent] + Vector3.Transform(way, _turns[parent]);
            _turns[i] = _turns[parent] * pose.Turns[i];
            var tip = _joints[i] + Vector3.Transform(bones[i].Tip - bones[i].Position, _turns[i]);
            lowest = Math.Min(lowest, Math.Min(_joints[i].Y, tip.Y) - bones[i].Radius);
        }
        return lowest;
    }
}
