/*
 * Moves a cutscene camera along a line in three timed phases: out, hold and back. StartFlight runs
 * Fly, which switches the cutscene camera on, yields one Phase after another and switches it off
 * at the end. Each Phase turns elapsed time into a progress, 0 at the start point and 1 at the end
 * point, from which Apply places the camera and sets the view's alpha.
 */
using System.Collections;
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Flies a cutscene's camera to a point, holds it there and brings it back. Points are local to the camera's parent.</summary>
public sealed class CutsceneCameraFlightRig : Component
{
    /// <summary>Seconds.</summary>
    private const float ShortestPhase = 0.01f;

    [Authored] private Transform _camera;
    [Authored] private CutsceneObjectController _cutsceneController;

    /// <summary>Fades in and out with the flight.</summary>
    [Authored] private CanvasGroup? _cinematicView;

    [Authored] private Curve _flyEase = Curve.Smooth();
    [Authored] private Curve _returnEase = Curve.Smooth();

    private Vector3 _startLocalPosition;
    private Vector3 _endLocalPosition;
    /// <summary>
    /// While set, it replaces the end point every frame. StartFlight clears it, so a provider has
    /// to be set after the flight is started.
    /// </summary>
    private Func<Vector3>? _endLocalPositionProvider;
    private (float Power, float Amplitude, float Frequency, float DecaySpeed) _shake;
    private Routine? _flight;

    public bool IsPlaying => _flight is { IsDone: false };

    /// <summary>Times are seconds.</summary>
    public void StartFlight(Vector3 start, Vector3 end, float flyTime, float holdTime, float returnTime)
    {
        (_startLocalPosition, _endLocalPosition, _endLocalPositionProvider) = (start, end, null);
        _flight?.Stop();
        _flight = Run(Fly(flyTime, holdTime, returnTime));
    }

    /// <summary>For a target that moves; it is asked until the camera turns back.</summary>
    public void SetEndPositionProvider(Func<Vector3>? provider) => _endLocalPositionProvider = provider;

    public Vector3 WorldToFlightLocal(Vector3 worldPosition) => _camera.Owner.Parent?.Transform.ToLocal(worldPosition) ?? worldPosition;

    /// <summary>
    /// The power drains evenly over the given time, but only while a flight runs: power 2 over 4
    /// seconds loses 0.5 per second. Without a positive time it drains 1 per second.
    /// </summary>
    public void Shake(float power, float amplitude, float frequency, float time) =>
        _shake = (power, amplitude, frequency, time > 0 ? power / time : 1);

    private IEnumerator Fly(float flyTime, float holdTime, float returnTime)
    {
        Apply(0);
        _cutsceneController.SetCutsceneCamera(true);
        yield return Phase(flyTime, _flyEase.At);
        yield return Phase(holdTime, static _ => 1);
        // The last point asked for stays as the end, so the camera returns from where the hold
        // left it.
        _endLocalPositionProvider = null;
        yield return Phase(returnTime, share => 1 - _returnEase.At(share));
        _cutsceneController.SetCutsceneCamera(false);
    }

    private IEnumerator Phase(float seconds, Func<float, float> progress)
    {
        for (var share = 0f; share < 1;)
        {
            yield return null;
            // The lower limit avoids a division by zero: a phase of 0 seconds ends after a frame
            // of 0.016, as 1.6 is cut to 1.
            share = Math.Min(1, share + Stage.Time.Delta / Math.Max(seconds, ShortestPhase));
            _endLocalPosition = _endLocalPositionProvider?.Invoke() ?? _endLocalPosition;
            _shake.Power = Math.Max(0, _shake.Power - _shake.DecaySpeed * Stage.Time.Delta);
            Apply(progress(share));
        }
    }

    private void Apply(float progress)
    {
        var time = (float)Stage.Time.Now * _shake.Frequency * _shake.Power;
        var shift = new Vector3(Noise.At(time, 0.5f) - 0.5f, Noise.At(0.5f, time) - 0.5f, 0) * _shake.Amplitude * _shake.Power;
        // Lerp doesn't clamp, so an ease above 1 carries the camera past the end. The shift is
        // turned with the camera to shake it across its own view.
        _camera.LocalPosition =
            Vector3.Lerp(_startLocalPosition, _endLocalPosition, progress) + Vector3.Transform(shift, _camera.LocalRotation);
        _cinematicView?.Alpha = Math.Clamp(progress, 0, 1);
    }
}
