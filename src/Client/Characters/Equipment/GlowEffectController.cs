/*
 * Keeps at most one pooled glow on the weapon, and only while a weapon, a view and the active flag
 * are all there. These three arrive separately and in no fixed order, so each setter stores its
 * value and calls UpdateState, which returns the old glow and takes a new one if it can.
 */
using Murvel.Model.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>The glow that an ability lays on the player's weapon.</summary>
public sealed class GlowEffectController
{
    private WeaponContainer? _weaponContainer;
    private FxView? _view;
    private SceneObject? _glow;
    private bool _active;

    /// <summary>Only the player's weapon glows; null takes the weapon away.</summary>
    public void SetWeapon(WeaponContainer? weaponContainer, GameCharacterController? characterController)
    {
        // Clearing the weapon with null also needs the player's controller, as a call without it
        // is ignored.
        if (characterController is not { Model.IsPlayer: true })
            return;
        _weaponContainer = weaponContainer;
        UpdateState();
    }

    public void Setup(FxView? view)
    {
        _view = view;
        UpdateState();
    }

    public void ActivateWeapon(bool active)
    {
        _active = active;
        UpdateState();
    }

    public void Dispose()
    {
        (_weaponContainer, _view) = (null, null);
        UpdateState();
    }

    private void UpdateState()
    {
        if (_glow.Alive())
            _glow.Stage.Pools.Return(_glow);

        _glow = null;
        if (_active && _view is not null && _weaponContainer is { } weapon
            && weapon.Stage.Assets.Load<SceneObject>(_view.Prefab) is { } glow)
            _glow = weapon.Stage.Pools.Take(glow, weapon.WeaponAttackFx?.Owner ?? weapon.WeaponObject);
    }
}
