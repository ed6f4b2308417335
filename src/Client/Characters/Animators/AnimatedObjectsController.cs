using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The props of a skeleton. Each is taken from the pool when it is first shown.</summary>
public sealed class AnimatedObjectsController : ControllerBase
{
    /// <summary>The states that a clip can give a prop. From <see cref="FirstAction"/> on, it also plays that action.</summary>
    public const int Hidden = 0, Shown = 1, Held = 2, RotationHeld = 3, FirstAction = 20;

    /// <summary>Showing a prop hides the others.</summary>
    [Authored] private bool _disableAllDynamicItemsOnEvent;

    private ObjectsCacheManager? _cacheManager;

    public List<AnimatedObject> AnimatedObjects { get; set; } = [];

    /// <summary>Adds what shows through whatever hides the player.</summary>
    public void AddXRay(List<Renderer> renderers)
    {
        foreach (var prop in AnimatedObjects)
        {
            if (prop.XRayRenderers is { } shown)
                renderers.AddRange(shown);
        }
    }

    public void Init(ObjectsCacheManager cacheManager)
    {
        _cacheManager = cacheManager;
        foreach (var prop in AnimatedObjects.Where(prop => prop.AlwaysEnabled))
            SetAnimatedObjectActive(prop.AnimationId, Shown);
    }

    public void Dispose()
    {
        if (_cacheManager is { } cache)
            AnimatedObjects.ForEach(prop => prop.Release(cache));

        _cacheManager = null;
    }

    /// <summary>The event of a clip names the prop, and gives its state.</summary>
    public void AnimCb_UpdateAnimItem(ClipEvent happening) => SetAnimatedObjectActive(happening.Text, happening.Number);

    public void SetAnimatedObjectActive(string id, int state)
    {
        if (_cacheManager is null || Find(id) is not { } prop)
            return;

        if (state != Hidden)
            prop.Spawn(_cacheManager, Get<CharacterSkeletonContainer>()!);

        if (_disableAllDynamicItemsOnEvent)
            SetAnimatedObjectsActive(false);

        (prop.HoldTransforms, prop.HoldRotation) = (state == Held, state == RotationHeld);
        prop.SetActive(state != Hidden);
        if (state >= FirstAction)
            prop.Animate(state);
    }

    /// <summary>All but those that are always on.</summary>
    public void SetAnimatedObjectsActive(bool active)
    {
        foreach (var prop in AnimatedObjects)
        {
            if (!prop.AlwaysEnabled)
                prop.SetActive(active);
        }
    }

    public void SetAllAnimatedObjectsActive(bool active) => AnimatedObjects.ForEach(prop => prop.SetActive(active));

    /// <summary>A locked prop is neither shown nor hidden.</summary>
    public void LockItem(string id, bool lockItem) => Find(id)?.Lock(lockItem);

    public void UpdateTransforms() => AnimatedObjects.ForEach(static prop => prop.UpdateTransforms());

    public void SetUIRenderingLayer(int layer)
    {
        foreach (var prop in AnimatedObjects.Where(prop => !prop.DisableInUI))
            prop.SetLayer(layer);
    }

    private AnimatedObject? Find(string id) => AnimatedObjects.Find(prop => prop.AnimationId == id);
}
