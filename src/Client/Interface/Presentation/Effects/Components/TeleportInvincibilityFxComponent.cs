/*
 * Runs the shield as a chain of routines that fade Shown between 0 and 1. A spawn starts
 * LifeCycle, which waits, shows, waits and hides; Show and Hide stop what is running and fade from
 * the current value. HideRoutine ends by requesting the despawn.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The shield of someone who has just arrived: it dissolves in, stays for the given time, and dissolves out.</summary>
public sealed class TeleportInvincibilityFxComponent : FxComponent
{
    /// <summary>Seconds before it shows; it is gone as long before its time is up.</summary>
    private const float Margin = 0.2f;

    private static readonly PropertyId DissolveT = "_DissolveT";

    [Authored] private ParticleRenderer _particles;
    [Authored] private Renderer[] _renderers;
    [Authored] private float _showHideDuration = 0.5f;

    private bool _isHiding;

    /// <summary>0 for gone, 1 for whole.</summary>
    public float Shown
    {
        get;
        // Keeps the value and the materials in step, so Ramp can start from what is on screen.
        private set
        {
            field = value;
            foreach (var renderer in _renderers)
                renderer.OwnMaterial().Set(DissolveT, value);
        }
    }

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        StartLifeCycle(fxObject.SpawnArgs.LifeCycleDuration);
    }

    public override void SoftInterrupt() => Hide();

    public void StartLifeCycle(float duration)
    {
        (Shown, _isHiding) = (0, false);
        Run(LifeCycle(duration));
    }

    public void Show()
    {
        StopAll();
        Run(ShowRoutine());
    }

    public void Hide()
    {
        // A hide that is under way must go on, since starting again would stretch the fade.
        if (_isHiding || !IsRunning)
            return;
        StopAll();
        Run(HideRoutine());
    }

    // It doesn't turn with the one who wears it.
    protected override void OnLateUpdate() => Transform.Rotation = Quaternion.Identity;

    private IEnumerator LifeCycle(float duration)
    {
        yield return Wait.Seconds(Margin);
        yield return ShowRoutine();
        // Two fades and two margins come off the duration. With 3 seconds and fades of 0.5 that
        // leaves 1.6, so the shield is gone after 0.2 + 0.5 + 1.6 + 0.5 = 2.8. Below 1.4 the wait
        // is zero, but both fades still run in full.
        yield return Wait.Seconds(Math.Max(0, duration - 2 * (_showHideDuration + Margin)));
        yield return HideRoutine();
    }

    private IEnumerator ShowRoutine()
    {
        _particles.Play();
        return Ramp(1);
    }

    private IEnumerator HideRoutine()
    {
        _isHiding = true;
        _particles.Stop();
        yield return Ramp(0);
        FxObject.RequestDespawn();
    }

    private IEnumerator Ramp(float to)
    {
        // Starts from the current value, so an interrupted fade goes on without a jump, though it
        // again takes the full time.
        for (var (from, elapsed) = (Shown, 0f); elapsed < _showHideDuration; elapsed += Stage.Time.Delta)
        {
            Shown = float.Lerp(from, to, elapsed / _showHideDuration);
            yield return null;
        }
        // The loop stops short of the end value, and doesn't run at all for a duration of 0.
        Shown = to;
    }
}
