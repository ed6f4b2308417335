using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>
/// Lets loose bones lag behind and swing out when the body starts, stops or turns. It works on top of the pose, and so only on bodies
/// that a camera sees.
/// </summary>
public sealed class JiggleSkin : Component, IPoseListener
{
    /// <summary>Radians.</summary>
    private const float LeastBend = 0.002f;

    private readonly List<Spring> _springs = [];

    /// <summary>How the names of the loose bones begin.</summary>
    [Authored] private string[] _bones = [];

    /// <summary>Of the spring, for each square second and each second.</summary>
    [Authored] private float _stiffness = 110;
    [Authored] private float _damping = 7;

    /// <summary>The most degrees for one bone.</summary>
    [Authored] private float _angleLimit = 28;

    private float _height;
    private double _lastTime = double.NegativeInfinity;

    public void OnAnimatorIK(int layer)
    {
        var (delta, world) = ((float)(Stage.Time.Now - _lastTime), Transform.World);
        if (delta <= 0)
            return;

        _lastTime = Stage.Time.Now;
        var toBody = Quaternion.Conjugate(Transform.Rotation);
        foreach (var spring in _springs)
        {
            spring.Motion.Follow(world.Point(spring.Joint), delta, _stiffness, _damping);
            Bend(spring, Vector3.Transform(spring.Motion.Lag, toBody) / _height);
        }
    }

    protected override void OnStart()
    {
        var skeleton = Get<Skeleton>()!;
        var bones = skeleton.Rig.Bones;
        _height = skeleton.Rig.Height;
        for (var i = 1; i < bones.Count; i++)
        {
            var (name, joint) = (bones[i].Name, bones[i].Position);
            if (Array.Exists(_bones, start => name.StartsWith(start, StringComparison.Ordinal)))
                _springs.Add(new Spring(skeleton.Bones[i], joint, Directions.UnitOrZero(joint - bones[bones[i].Parent].Position)));
        }
    }

    /// <param name="spring">Of the bone.</param>
    /// <param name="lag">In the body's axes and heights.</param>
    private void Bend(Spring spring, Vector3 lag)
    {
        var axis = Vector3.Cross(spring.Direction, lag) * 2;
        if (axis.Length() is > LeastBend and var bend)
        {
            var angle = Math.Min(bend, float.DegreesToRadians(_angleLimit));
            spring.Bone.LocalRotation = Quaternion.CreateFromAxisAngle(axis / bend, angle) * spring.Bone.LocalRotation;
        }
    }

    /// <param name="Bone">What it bends.</param>
    /// <param name="Joint">Of the bone at rest, in the body's space.</param>
    /// <param name="Direction">In which it sticks out from its parent.</param>
    private sealed record Spring(Transform Bone, Vector3 Joint, Vector3 Direction)
    {
        public LooseSpring Motion { get; } = new();
    }
}
