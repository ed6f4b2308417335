using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using WeaponAttackAnimation = Murvel.Client.Characters.WeaponContainer.WeaponAttackAnimation;

namespace Murvel.Client.Characters;

/// <summary>An arrow or a thrown thing, pointing along +z: first in a hand, then in the air, at last in a body.</summary>
public sealed class ArrowController : PoolItemController
{
    public const string DefaultAddress = "@Bow_Arrow";

    [Authored] private SceneObject _model;
    [Authored] private Transform? _tip;

    /// <summary>Each is shown only in its part of the way.</summary>
    [Authored] private SceneObject? _inBowSubObj;
    [Authored] private SceneObject? _inFlySubObj;
    [Authored] private SceneObject? _inBodySubObj;

    [Authored] private TrailRenderer? _trail;
    [Authored] private ParticleRenderer? _activeParticles;

    private Transform? _hand;
    private Transform? _lookAt;
    private Transform? _body;
    private Quaternion _bodyRotationOffset;

    public FxSpawner? CustomHitFx { get; set; }

    /// <summary>It hits from within the root of this, in metres.</summary>
    public float HitSqrDistance { get; set; } = 1;

    public bool DestroyOnHit { get; set; }

    public static bool IsHeldWith(WeaponContainer weapon) => weapon.AttackAnimation switch
    {
        WeaponAttackAnimation.ThrowKnife =>
            weapon.CrossBowArraowAnchor is not null && !string.IsNullOrEmpty(weapon.ArrowControllerObjectPoolKey),
        WeaponAttackAnimation.Bow or WeaponAttackAnimation.BowSimple => weapon.BowArrowLookAt is not null,
        _ => false,
    };

    /// <summary>Whether it or its tip is near enough to hit.</summary>
    public bool IsAt(Vector3 aim) => Math.Min(
        Vector3.DistanceSquared(Transform.Position, aim), Vector3.DistanceSquared((_tip ?? Transform).Position, aim)) <= HitSqrDistance;

    /// <summary>A hidden one from the cache; without an address, a plain arrow.</summary>
    public static ArrowController? Take(GameManager manager, string? address)
    {
        var arrow = manager.CacheManager.TakeByPath<ArrowController>(string.IsNullOrEmpty(address) ? DefaultAddress : address, null);
        arrow?.InnerInit(manager);
        arrow?.Prepare();
        return arrow;
    }

    public override void Prepare()
    {
        (_hand, _lookAt, _body) = (null, null, null);
        _model.SetActive(false);
        SetFlying(false);
    }

    /// <summary>Has it follow the weapon's anchor, or else the hand while it points at the bow.</summary>
    public void Nock(WeaponContainer? weapon, Transform? palm)
    {
        (_hand, _lookAt) = weapon?.CrossBowArraowAnchor is { } anchor ? (anchor, null) : (palm, weapon?.BowArrowLookAt);
        EnableSubObj(_inBowSubObj);
        OnLateUpdate();
    }

    public void Show() => _model.SetActive(true);

    public void Launch()
    {
        (_hand, _lookAt) = (null, null);
        Show();
        EnableSubObj(_inFlySubObj);
        _trail?.Clear();
        SetFlying(true);
    }

    public void Stick(Transform target)
    {
        (_body, _bodyRotationOffset) = (target, Quaternion.Inverse(target.Rotation) * Transform.Rotation);
        EnableSubObj(_inBodySubObj);
        SetFlying(false);
    }

    protected override void OnLateUpdate()
    {
        if (_hand.Alive())
        {
            Transform.SetWorld(_hand.Position, _hand.Rotation);
            if (_lookAt.Alive())
                Transform.LookAt(_lookAt.Position);
        }
        else if (_body.Alive())
        {
            Transform.Rotation = _body.Rotation * _bodyRotationOffset;
            Transform.Position = _body.Position - Transform.Forward * (_tip?.LocalPosition.Z ?? 0);
        }
    }

    private void EnableSubObj(SceneObject? shown)
    {
        foreach (var part in (ReadOnlySpan<SceneObject?>)[_inBowSubObj, _inFlySubObj, _inBodySubObj])
            part?.SetActive(part == shown);
    }

    private void SetFlying(bool flying)
    {
        _trail?.Emitting = flying;
        if (flying)
            _activeParticles?.Play();
        else
            _activeParticles?.Stop();
    }
}
