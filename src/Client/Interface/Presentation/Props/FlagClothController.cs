using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Gives a flag its wind, somewhere between a calm and a strong one.</summary>
public sealed class FlagClothController : Component
{
    [Authored] private Cloth _cloth;

    /// <summary>Has the triggers "Show", "IdleShow" and "Hide".</summary>
    [Authored] private Animator? _animator;

    [Authored] private Vector3 _externalAccelerationMin;
    [Authored] private Vector3 _externalAccelerationMax;
    [Authored] private Vector3 _randomAccelerationMin;
    [Authored] private Vector3 _randomAccelerationMax;

    /// <summary>The winds are meant in the axes of this object, as for a banner that must keep off its pole; else in the world's.</summary>
    [Authored] private Transform? _windSpace;

    /// <summary>From 0, the calm wind, to 1.</summary>
    public float LerpValue
    {
        get;
        set
        {
            field = value;
            if (_cloth is not null)
                SetAcceleration();
        }
    }

    public void ShowFlag() => _animator?.SetTrigger("Show");

    public void HideFlag() => _animator?.SetTrigger("Hide");

    public void SetIdleShow() => _animator?.SetTrigger("IdleShow");

    /// <summary>To be called again when the flag was turned.</summary>
    public void SetAcceleration()
    {
        var (share, space) = (Math.Clamp(LerpValue, 0, 1), _windSpace?.World ?? Matrix.Identity);
        _cloth.ExternalAcceleration = space.Direction(Vector3.Lerp(_externalAccelerationMin, _externalAccelerationMax, share));
        _cloth.RandomAcceleration = space.Direction(Vector3.Lerp(_randomAccelerationMin, _randomAccelerationMax, share));
    }

    // The loader has turned it by now.
    protected override void OnStart()
    {
        SetIdleShow();
        SetAcceleration();
    }
}
