using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>The arrows or the ball that a character holds from the beginning of a draw until it lets go.</summary>
internal sealed class DrawnShot(GameCharacterController character)
{
    private readonly List<ArrowController> _held = [];
    private bool _isDrawn;

    private CharacterAnimatorController Animation => character.Animation;

    private AttackAnimationController Weapon => Animation.AttackAnimationController;

    /// <summary>Takes the projectiles of the weapon in hand, hidden as yet. In the spirit cave they may be others, and more.</summary>
    public void Draw()
    {
        _isDrawn = true;
        var weapon = Weapon.CurrentWeapon?.WeaponContainer;
        var modifiers = character.Model.SpiritCaveModifiers;
        var address = modifiers?.TryGetArrowOverride(out var other) == true ? other : weapon?.ArrowControllerObjectPoolKey;
        var count = 1 + (modifiers?.GetAdditionalArrowsCount() ?? 0);
        for (var i = 0; i < count; i++)
        {
            if (ArrowController.Take(character.GameManager, address) is not { } arrow)
                return;
            arrow.Nock(weapon, Animation.RightPalmTransform);
            _held.Add(arrow);
        }
    }

    /// <summary>Shows them once the string is drawn, which the dexterous do sooner.</summary>
    /// <param name="elapsed">Seconds since the beginning.</param>
    public void ShowAfter(double stretchedTime, double elapsed)
    {
        if (elapsed < stretchedTime / (character.Model.Stats.Dexterity.Amount + 100) * 100)
            return;
        foreach (var arrow in _held)
            arrow.Show();
    }

    /// <summary>Lets go, and hands over one projectile, which the caller sends on its way.</summary>
    public ArrowController? Release(WeaponDescription weapon, bool miss)
    {
        // A slow frame may bring the shot before the view has started.
        if (!_isDrawn)
            Draw();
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
