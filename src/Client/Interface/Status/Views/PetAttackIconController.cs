/*
 * Shows an attack's icon and remembers the attack with its character, from which the tooltip is
 * built on demand.
 */
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One attack of a character in the colour of its element. Its tooltip has all its numbers.</summary>
public sealed class PetAttackIconController : HudPart, IInstantiableUiElement, ITooltipInfoProvider, ISelectHandler
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private Color _disabledIconColor;

    /// <summary>
    /// Null before Setup and after the object is disabled; there is no tooltip then.
    /// </summary>
    private (AttackDescription Attack, CharacterModel Character)? _shown;

    /// <param name="isActive">The character can use it now.</param>
    public void Setup(AttackDescription attack, CharacterModel character, bool isActive)
    {
        _shown = (attack, character);
        _icon.SetSprite(attack.View?.Icon);
        // An active attack whose weapon has no element is white; an inactive one has the disabled
        // colour whatever its element.
        _icon.Color = isActive ? attack.Weapon.Element?.Color.AsColor() ?? Color.White : _disabledIconColor;
    }

    public ITooltipModel? GetTooltipModel() =>
        _shown is var (attack, character) ? TooltipModel.BuildFromAttackDescription(attack, character, World) : null;

    public void OnSelect() => _selectionFrame.SetActive(true);

    public void OnDeselect() => _selectionFrame.SetActive(false);

    /// <summary>
    /// Drops the references to attack and character, so Setup must run again before there is a
    /// tooltip.
    /// </summary>
    protected override void OnDisable() => _shown = null;
}
