/*
 * Paints the attack button's weapon picture, wear colours and bar from the inventory stack it is
 * handed. ShowWeapon sets the picture and goes on to ShowDurability, which can also be called by
 * itself when just the wear has changed. No stack is kept between calls, so the caller passes it
 * each time.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The look of the attack button: the weapon, with its durability as a bar below it.</summary>
public sealed class AttackContainer : Component
{
    [Authored] private Image _iconSprite;
    [Authored] private Image _durabilitySprite;
    [Authored] private Image _durabilityBackgroundSprite;
    [Authored] private SceneObject _brokenHighlight;
    [Authored] private Sprite _defaultIconSprite;
    [Authored] private Color _damagedDurabilityColor = Color.Parse("#b21a0ce1");
    [Authored] private Color _brokenDurabilityColor = Color.Parse("#b21a0ce1");
    [Authored] private Color _normalDurabilityColor = Color.Parse("#61a17ee1");
    [Authored] private Color _normalDurabilityBackgroundColor = new(0, 0, 0, 0.2f);
    [Authored] private Color _brokenDurabilityBackgroundColor = Color.Parse("#d15c3b4c");
    [Authored] private Color _brokenDurabilityIconColor = new(1, 1, 1, 0.5f);

    /// <summary>Shrinks while the button is held.</summary>
    [Authored] public Rect RootTransform { get; private set; }

    /// <summary>"Show" and "Hide" tell whether an enemy is in sight.</summary>
    [Authored] public UiAnimator Animator { get; private set; }

    /// <param name="weapon">None for bare hands.</param>
    public void ShowWeapon(IInventoryStack? weapon)
    {
        _iconSprite.Sprite = Stage.Assets.GetSprite(weapon?.GetDescription().Sprite) ?? _defaultIconSprite;
        // The icon's tint is set there: without this call a sound weapon would keep the faded look
        // of a broken one shown before it.
        ShowDurability(weapon);
    }

    public void ShowDurability(IInventoryStack? weapon)
    {
        var wear = weapon.WearLevel();
        var isBroken = wear == WearLevel.Broken;
        // Bare hands and stacks without durability give 0, an empty bar.
        _durabilitySprite.FillAmount = (float)((weapon as DurabilityInventoryStack)?.NormalizedDurability ?? 0);
        // Broken is asked first, and what is neither broken nor damaged counts as normal. With the
        // default colours, broken and damaged bars look alike; background, icon tint and highlight
        // tell them apart.
        _durabilitySprite.Color = isBroken
            ? _brokenDurabilityColor
            : wear == WearLevel.Damaged ? _damagedDurabilityColor : _normalDurabilityColor;
        _durabilityBackgroundSprite.Color = isBroken ? _brokenDurabilityBackgroundColor : _normalDurabilityBackgroundColor;
        _iconSprite.Color = isBroken ? _brokenDurabilityIconColor : Color.White;
        _brokenHighlight.SetActive(isBroken);
    }
}
