using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>The arrows or the ball that a character holds from the beginning of a draw until it lets go.</summary>
internal sealed class DrawnShot(GameCharacterController character)
{
    private readonly List<ArrowController> _held = [];
    private bool _isDrawn;

    private CharacterAnimatorController Animation => character.Animation;

    private AttackAnimationController Weapon => Animation.AttackAnimationController;

    /// <summary>Takes the projectiles of the weapon in hand, hidden as yet.</summary>
    /// <param name="address">Of another projectile than the weapon's own.</param>
    public void Draw(int count, string? address)
    {
        _isDrawn = true;
        var weapon = Weapon.CurrentWeapon?.WeaponContainer;
        for (var i = 0; i < count; i++)
        {
            if (ArrowController.Take(character.GameManager, address ?? weapon?.ArrowControllerObjectPoolKey) is not { } arrow)
                return;
            arrow.Nock(weapon, Animation.RightPalmTransform);
            _held.Add(arrow);
        }
    }

    public void Show()
    {
        foreach (var arrow in _held)
            arrow.Show();
    }

    /// <summary>Lets go, and hands over one projectile, which the caller sends on its way.</summary>
    public ArrowController? Release(WeaponDescription weapon, bool miss)
    {
        // A slow frame may bring the shot before the view has started.
        if (!_isDrawn)
            Draw(1, null);
        _isDrawn = false;
        Weapon.Bow_Fire(miss);
        if (weapon.View.OnAttackStartSounds is [.., var sound])
            character.PlaySound(sound);
        if (_held is not [var first, ..])
            return null;
        _held.RemoveAt(0);
        return first;
    }

    /// <summary>Puts back what wasn't shot, and eases a string that is still drawn.</summary>
    public void PutAway()
    {
        if (_isDrawn)
            Weapon.Bow_Fire(arrowMiss: false);
        _isDrawn = false;
        _held.ForEach(static arrow => arrow.Dispose());
        _held.Clear();
    }
}
