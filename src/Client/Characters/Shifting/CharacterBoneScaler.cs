using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The sizes of bones over the time of a transformation, from 0 to 1.</summary>
[Authored]
public sealed class CharacterBoneScaleCurveSO
{
    public List<BoneScaleCurve> AnimationCurves { get; set; } = [];
}

[Authored]
public sealed class BoneScaleCurve
{
    public string[] Bones { get; set; } = [];

    public Curve Scale { get; set; } = Curve.Line(0, 1, 1, 1);
}

/// <summary>Lets parts of a body swell or shrink.</summary>
public sealed class CharacterBoneScaler : ControllerBase
{
    private readonly List<(Transform Bone, Curve Scale)> _bones = [];
    private float _time;
    private float _length;

    /// <summary>The last sizes stay until <see cref="Reset"/>. The id is the address of the curves.</summary>
    public void Play(float seconds, Skeleton skeleton, string id)
    {
        Reset();
        (_time, _length) = (0, seconds);
        foreach (var curve in Stage.Assets.Load<CharacterBoneScaleCurveSO>(id)?.AnimationCurves ?? [])
            _bones.AddRange(curve.Bones.Select(skeleton.Find).OfType<Transform>().Select(bone => (bone, curve.Scale)));
    }

    public void Reset()
    {
        _bones.ForEach(static scaled => scaled.Bone.LocalScale = Vector3.One);
        _bones.Clear();
    }

    protected override void OnLateUpdate()
    {
        _time += Stage.Time.Delta;
        foreach (var (bone, scale) in _bones)
            bone.LocalScale = new Vector3(scale.At(Math.Min(_time / _length, 1)));
    }
}
