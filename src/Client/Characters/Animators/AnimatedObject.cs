using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A prop that clips show and hide, such as a hammer or a cloud of breath.</summary>
[Authored]
public sealed class AnimatedObject
{
    private SceneObject? _gameObject;
    private Transform? _parent;
    private List<Renderer>? _renderers;
    private bool _active;
    private bool _locked;

    /// <summary>What clips call it.</summary>
    public string AnimationId { get; set; } = "";

    /// <summary>The address of its template.</summary>
    public string PoolId { get; set; } = "";

    /// <summary>The bone or socket that it follows.</summary>
    public string Bone { get; set; } = "grip_r";

    public Vector3 PositionOffset { get; set; }

    public Quaternion RotationOffset { get; set; } = Quaternion.Identity;

    public Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>It hangs under its bone, and clips alone move it there: no offset and no scale are kept.</summary>
    public bool ControlledByAnimation { get; set; }

    public bool AlwaysEnabled { get; set; }

    /// <summary>It keeps its layer in a window's preview.</summary>
    public bool DisableInUI { get; set; }

    /// <summary>It shows through what hides the player.</summary>
    public bool RenderXRay { get; set; }

    public bool Spawned => _gameObject is not null;

    /// <summary>None while it isn't shown.</summary>
    internal List<Renderer>? XRayRenderers => RenderXRay && _active ? _renderers ??= _gameObject?.Down<Renderer>() : null;

    internal bool HoldTransforms { get; set; }

    internal bool HoldRotation { get; set; }

    public void SetActive(bool active)
    {
        if (_gameObject is null || _locked)
            return;

        _gameObject.SetActive(_active = active);
        if (active)
            UpdateTransforms();
    }

    public void Lock(bool value) => _locked = value && Spawned;

    public void Animate(int actionId)
    {
        if (_active)
            _gameObject?.Get<AnimatedObjectContainer>()?.Animate(actionId);
    }

    public void SetLayer(int layer) => _gameObject?.Down<Renderer>(inactive: true).ForEach(renderer => renderer.Owner.Layer = layer);

    public void UpdateTransforms()
    {
        if (!_active || HoldTransforms || ControlledByAnimation || _gameObject is null || _parent is null)
            return;

        _gameObject.Transform.Position = _parent.ToWorld(PositionOffset);
        if (!HoldRotation)
            _gameObject.Transform.Rotation = _parent.Rotation * RotationOffset;
    }

    internal void Spawn(ObjectsCacheManager cache, CharacterSkeletonContainer skeleton)
    {
        if (Spawned)
            return;
        var parent = skeleton.FirstBone(Bone);
        if (cache.TakeObjectByPath(PoolId, ControlledByAnimation && parent is not null ? parent.Owner : skeleton.Owner) is not { } taken)
            return;

        (_gameObject, _parent, _active) = (taken, parent, false);
        if (!ControlledByAnimation)
            taken.Transform.LocalScale = Scale;
        taken.SetActive(false);
    }

    internal void Release(ObjectsCacheManager cache)
    {
        if (_gameObject.Alive())
            cache.Release(_gameObject, delay: 0);

        (_gameObject, _renderers, _active, _locked) = (null, null, false, false);
    }
}
