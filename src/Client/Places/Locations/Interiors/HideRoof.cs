using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Dissolves a roof while the player is under it. Its shadow stays.</summary>
public sealed class HideRoof : ControllerBase
{
    /// <summary>Seconds.</summary>
    private const float DissolveTime = 0.5f;

    /// <summary>The roof goes once the player is in all of them, and comes back once the player is in none.</summary>
    [Authored] private TriggerEventManager[] _triggers;

    [Authored] private Renderer[] _roofRender;

    /// <summary>Drawn only while the roof is gone.</summary>
    [Authored] private Renderer[] _underRoof = [];

    /// <summary>The roof is there at first even if no part of it casts a shadow.</summary>
    [Authored] private bool _enableOnAwakeWithoutRoof;

    [Authored] private bool _useFakeShadowsForUderRoofObjects = true;

    public event Action<bool>? RoofStateChanged;

    [NotAuthored] public bool IsRoofVisible { get; private set; } = true;

    protected override void OnCreate()
    {
        IsRoofVisible = _enableOnAwakeWithoutRoof || _roofRender.Any(static renderer => renderer.Shadows == ShadowMode.On);
        ShowInterior();
        Dissolve.Set(_roofRender, IsRoofVisible ? 0 : 1);
        SetShadows(IsRoofVisible ? ShadowMode.On : ShadowMode.Only);
        if (_useFakeShadowsForUderRoofObjects)
        {
            foreach (var renderer in (ReadOnlySpan<Renderer>)[.. _roofRender, .. _underRoof])
                renderer.OwnOverrides().Set(ShaderProperties.BRK_FAKE_SHADOWS, 1);
        }

        foreach (var trigger in _triggers)
        {
            trigger.Init(this, releaseOnDisable: true);
            Listen(trigger, nameof(trigger.OnContactsChanged), OnContactsChanged);
        }
    }

    /// <summary>The triggers forget who is inside, and tell it anew once they are back: in the builder a house has its roof.</summary>
    protected override void OnDisable()
    {
        if (IsRoofVisible)
            return;

        IsRoofVisible = true;
        StopAll();
        Dissolve.Set(_roofRender, 0);
        SetShadows(ShadowMode.On);
        ShowInterior();
        RoofStateChanged?.Invoke(true);
    }

    private void OnContactsChanged(TriggerEventManager changed, TriggerEntity entity, bool entered, bool destruction)
    {
        if (destruction || entity.Player() is null)
            return;

        var inside = _triggers.Count(trigger => trigger.Contacts.Contains(entity));
        if (inside != (IsRoofVisible ? _triggers.Length : 0))
            return;

        IsRoofVisible = !IsRoofVisible;
        ShowInterior();
        StopAll();
        SetShadows(ShadowMode.On);
        Run(FadeRoof(IsRoofVisible ? 0 : 1));
        RoofStateChanged?.Invoke(IsRoofVisible);
    }

    private void ShowInterior() => Array.ForEach(_underRoof, renderer => renderer.Enabled = !IsRoofVisible);

    /// <summary>It hardly changes at first, and then all the faster. One that is interrupted goes on from where it is.</summary>
    private IEnumerator FadeRoof(float target)
    {
        var value = _roofRender.Length > 0 ? Dissolve.Of(_roofRender[0]) : target;
        for (var elapsed = 0f; elapsed <= DissolveTime; elapsed += Stage.Time.Delta)
        {
            value = float.Lerp(value, target, elapsed / DissolveTime);
            Dissolve.Set(_roofRender, value);
            yield return null;
        }

        Dissolve.Set(_roofRender, target);
        if (!IsRoofVisible)
            SetShadows(ShadowMode.Only);
    }

    private void SetShadows(ShadowMode mode) => Array.ForEach(_roofRender, renderer => renderer.Shadows = mode);
}
