/*
 * Animates a shader value from 0, whole, to 1, gone, or back, and switches renderers and particles
 * to match. HideObject and ShowObject go through Begin, which ends a running dissolve, collects
 * the materials once and starts the Dissolve routine. The instant variants stop that routine too
 * and go straight to the final state.
 */
using System.Collections;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets a thing burn away or grow together again along a noise pattern.</summary>
public sealed class NoiseDissolveController : Component
{
    private static readonly PropertyId NoiseDissolve = "_NoiseDissolve";
    private static readonly PropertyId Keyword = "_NOISE_DISSOLVE";

    [Authored] private float _dissolveDuration = 2;
    [Authored] private Curve _dissolveCurve = Curve.Smooth();

    /// <summary>These play while it is hidden, the others while it is shown.</summary>
    [Authored] private ParticleRenderer[] _vfxToEnable = [];
    [Authored] private ParticleRenderer[] _vfxToDisable = [];
    [Authored] private Renderer[] _renderers = [];

    // Made at the first dissolve: a thing with materials of its own is no longer drawn together with its like.
    private List<Material>? _dissolveMaterials;

    public void HideObject() => Begin(show: false);

    public void ShowObject() => Begin(show: true);

    public void HideObjectInstantly()
    {
        StopAll();
        SwitchRenderers(false);
        SwitchEffects(shown: false);
    }

    public void ShowObjectInstantly()
    {
        StopAll();
        SwitchRenderers(true);
        SwitchEffects(shown: true);
        // An earlier hiding may have left the materials at 1, and the enabled renderers would then
        // still show nothing.
        SetDissolve(0);
    }

    protected override void OnCreate() => SwitchEffects(shown: true);

    private void Begin(bool show)
    {
        // Two routines at once would write opposite values to the same materials. A change of
        // direction halfway doesn't go on from the present value but starts at the full 0 or 1.
        StopAll();
        _dissolveMaterials ??= [.. _renderers.SelectMany(DissolvableOf)];
        // Growing has to be visible from its start; when hiding, the renderers stay on until
        // Dissolve has ended.
        if (show)
            SwitchRenderers(true);
        SwitchEffects(show);
        Run(Dissolve(show));
    }

    /// <summary>
    /// Takes only the slots whose material reads the dissolve value and has the keyword on, so
    /// other materials stay shared. Empty slots are passed over.
    /// </summary>
    private static IEnumerable<Material> DissolvableOf(Renderer renderer) => Enumerable.Range(0, renderer.Materials.Count)
        .Where(slot => renderer.Materials[slot] is { } material && material.Reads(NoiseDissolve) && material.HasKeyword(Keyword))
        .Select(renderer.OwnMaterial);

    private IEnumerator Dissolve(bool show)
    {
        var (start, end) = show ? (1f, 0f) : (0f, 1f);
        // With a duration of 2, half a second asks the curve at 0.25; if that gives 0.2, hiding
        // sets 0.2 and showing 0.8. A duration of zero or less skips the loop and goes straight to
        // the end.
        for (var elapsed = 0f; elapsed < _dissolveDuration; elapsed += Stage.Time.Delta)
        {
            SetDissolve(float.Lerp(start, end, Math.Clamp(_dissolveCurve.At(elapsed / _dissolveDuration), 0, 1)));
            yield return null;
        }
        // The last step of the loop lies before the full duration, so the exact end value is set
        // here.
        SetDissolve(end);
        SwitchRenderers(show);
    }

    private void SetDissolve(float value)
    {
        // Before the first dissolve the list is null, the comparison is false and nothing happens.
        for (var i = 0; i < _dissolveMaterials?.Count; i++)
            _dissolveMaterials[i].Set(NoiseDissolve, value);
    }

    private void SwitchRenderers(bool on)
    {
        foreach (var renderer in _renderers)
            renderer.Enabled = on;
    }

    private void SwitchEffects(bool shown)
    {
        // Stopping comes first, so particles that stand in both lists end up playing.
        foreach (var particles in shown ? _vfxToEnable : _vfxToDisable)
            particles.Stop();
        foreach (var particles in shown ? _vfxToDisable : _vfxToEnable)
            particles.Play();
    }
}
