/*
 * Handles two separate cases in water. For a dead body, ActivateFloating waits in a routine for
 * the ragdoll to freeze, then UpdateFloating moves the body up to the surface and along a curve.
 * For a living one, UpdateAnimatorWaterLayer blends the swimming layer and lifts the model with
 * the same weight. Init must supply the water height first; while it is null, none of this does
 * anything.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Lets a dead body rise to the surface and bob there, and blends a living one into its swimming layer.</summary>
public sealed class CharacterWaterController : ControllerBase
{
    [Authored] private WaterAnimationSettings _waterAnimationSettings = new();

    private float? _waterPos;
    private float _weight;
    private bool _underWater;
    private Routine? _floatingDelay;
    private bool _floatingActive;
    private float _floatingTime;
    private float _raiseTime;
    private float _startHeight;

    private CharacterSkeletonContainer Skeleton => field ??= Get<CharacterSkeletonContainer>()!;

    private Transform Body => Skeleton.DeathTransfrom;

    private MovementAnimationController Movement => Skeleton.AnimatorController.MovementAnimationController;

    /// <param name="waterHeight">Null in a location without water.</param>
    public void Init(float? waterHeight)
    {
        _waterPos = waterHeight;
        _raiseTime = Stage.Random.Range(_waterAnimationSettings.FloatingRaiseTime.X, _waterAnimationSettings.FloatingRaiseTime.Y);
    }

    public bool UnderWaterCheck() => UnderWaterCheck(_waterAnimationSettings.WaterFloatingFixedOffset);

    /// <summary>
    /// Without water the comparison with null is false. With water at 10 and an offset of 0.1,
    /// heights below 9.9 count.
    /// </summary>
    public bool UnderWaterCheck(float offset) => Body.Position.Y < _waterPos - offset;

    /// <summary>The body floats once its ragdoll has frozen, if it lies under water then.</summary>
    public void ActivateFloating()
    {
        // Ends an earlier wait, so that two routines never run at once.
        StopFloating();
        if (_waterPos is not null && Skeleton.RagdollController is { } ragdoll)
            _floatingDelay = Run(FloatWhenFrozen(ragdoll));
    }

    public void StopFloating()
    {
        _floatingDelay?.Stop();
        _floatingActive = false;
    }

    public void UpdateFloating()
    {
        if (!_floatingActive || _waterPos is not { } water)
            return;

        var settings = _waterAnimationSettings;
        _floatingTime += Stage.Time.Delta;
        var surface = water - settings.WaterFloatingFixedOffset;
        // Rises evenly, then bobs. From 1.9 to a surface of 9.9 in 4 seconds, the body is at 3.9
        // after one. Later the remainder by 1 repeats the curve, at a speed of 0.3 about every 3.3
        // seconds.
        var height = _floatingTime < _raiseTime
            ? float.Lerp(_startHeight, surface, _floatingTime / _raiseTime)
            : surface + (settings.FloatingCurve?.At((_floatingTime - _raiseTime) * settings.FloatingCurveSpeed % 1) ?? 0);
        Body.Position = Body.Position with { Y = height };
    }

    public void UpdateAnimatorWaterLayer()
    {
        if (_waterPos is not { } water || !Movement.HasWaterLayer || Transform.Parent is not { } feet)
            return;

        var settings = _waterAnimationSettings;
        var swims = feet.Position.Y < water - settings.WaterLayerActivationDeep;
        // Crossing the depth restarts the blend from its far end. Once a walker's weight is 0, the
        // last step has written layer and height, and nothing more is touched.
        if (swims != _underWater)
            (_underWater, _weight) = (swims, swims ? 0 : 1);
        else if (!swims && _weight == 0)
            return;

        var step = Stage.Time.Delta / (settings.LayerLerpDuration > 0 ? settings.LayerLerpDuration : 1);
        _weight = Math.Clamp(_weight + (swims ? step : -step), 0, 1);
        Movement.SetWaterLayer(_weight);
        // Measured at the parent, which the lift does not move, so it cannot feed back. Water at
        // 10, an offset of 0.5 and feet at 8 give 1.5, or 0.75 at half weight.
        var lift = Math.Max(water - settings.WaterFixedOffset - feet.Position.Y, 0);
        Transform.LocalPosition = Transform.LocalPosition with { Y = lift * _weight };
    }

    /// <summary>A body without a ragdoll to wait for lies at the surface from the start, if it lies in water.</summary>
    public void SetAnimatorWaterLayerInstant()
    {
        if (_waterPos is not { } water || !UnderWaterCheck())
            return;

        (_underWater, _weight) = (true, 1);
        Movement.SetWaterLayer(1);
        Transform.Position = Transform.Position with { Y = water };
    }

    private IEnumerator FloatWhenFrozen(CharacterRagdollController ragdoll)
    {
        while (!ragdoll.RagdollFreezed)
            yield return null;

        // Twice the usual offset, so a body that is barely covered stays where it lies.
        _floatingActive = UnderWaterCheck(2 * _waterAnimationSettings.WaterFloatingFixedOffset);
        (_floatingTime, _startHeight) = (0, Body.Position.Y);
    }
}
