/*
 * Holds the radius, the visibility and the selection of a post's zone, and redraws from all three
 * in UpdateVisual after each change. The post gives the radius, while the overview and its list
 * give the other two.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>Shows on the ground how far a defender reaches, while members look over their posts.</summary>
public sealed class DefenceSlotZoneController : ControllerBase
{
    /// <summary>Metres, while nobody stands there.</summary>
    private const float EmptyRadius = 1;

    /// <summary>Has a radius of one metre.</summary>
    [Authored] private SceneObject _visual;
    [Authored] private SpriteRenderer _outline;
    [Authored] private SpriteRenderer _inner;
    [Authored] private SceneObject _selectedHighlight;
    [Authored] private Color _meleeColor;
    [Authored] private Color _rangeColor;

    /// <summary>The inner part is fainter than the outline.</summary>
    [Authored] private float _innerAlpha = 0.15f;

    [Authored] private float _selectedInnerAlpha = 0.3f;

    private DefenceSlot? _defenceSlot;
    /// <summary>
    /// Metres. It serves directly as the scale of the visual.
    /// </summary>
    private float _radius = EmptyRadius;
    private bool _isVisible;
    private bool _isSelected;

    public void Setup(DefenceSlot defenceSlot)
    {
        _defenceSlot = defenceSlot;
        _outline.Color = defenceSlot.Description.IsMelee ? _meleeColor : _rangeColor;
        UpdateVisual();
    }

    /// <param name="defender">None for a post that nobody holds.</param>
    public void UpdateRadius(CharacterModel? defender)
    {
        // A melee post is measured by how far its defender guards, any other by the reach of the
        // weapon in hand.
        _radius = defender is null || _defenceSlot is null ? EmptyRadius
            : _defenceSlot.Description.IsMelee ? defender.DefenceRange
            : defender.Weapon.AttackRange;
        UpdateVisual();
    }

    /// <summary>
    /// Opening or closing the overview also drops the selection.
    /// </summary>
    public void OnDefenceOverviewStateChanged(bool isEnabled)
    {
        (_isVisible, _isSelected) = (isEnabled, false);
        UpdateVisual();
    }

    public void OnDefenceSlotSelected(ClanBuildingModel building, DefenceSlot selected)
    {
        // The selected post may be another one, and this zone then loses its highlight.
        _isSelected = selected == _defenceSlot;
        UpdateVisual();
    }

    private void UpdateVisual()
    {
        // A selected post is shown even if nobody holds it; the others need both the open overview
        // and a defender.
        _visual.SetActive(_isSelected || _isVisible && _defenceSlot is { HasCharacter: true });
        _selectedHighlight.SetActive(_isSelected);
        // Takes the outline's colour and replaces only the alpha, so the outline's colour has to
        // be set first, as Setup does.
        _inner.Color = _outline.Color with { A = _isSelected ? _selectedInnerAlpha : _innerAlpha };
        // A radius of 4 gives a scale of 4 along the ground, while the height stays at 1.
        _visual.Transform.LocalScale = new Vector3(_radius, 1, _radius);
    }
}
