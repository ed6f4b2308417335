/*
 * Redraws a bowstring late in each frame as a line of three points: top tip, middle, bottom tip.
 * The middle follows the archer's right palm while the string is pulled, and otherwise lies
 * halfway between the tips. With no archer above it, the string is drawn straight.
 */
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Keeps a bow's string between its tips. It is only seen with the bow.</summary>
public sealed class BowString : Component
{
    [Authored] private LineRenderer _lineRenderer;
    [Authored] private Transform _posTop;
    [Authored] private Transform _posBottom;

    protected override void OnLateUpdate()
    {
        var bow = Owner.Up<EquipmentController>();
        var archer = bow?.CharacterController;
        _lineRenderer.Enabled = archer is null or { WeaponIsVisible: true };
        if (!_lineRenderer.Enabled)
            return;

        // A broken bow has no animation, and isn't drawn.
        var animation = bow is { CurrentAnimationIndex: >= 0 } ? archer?.Animation : null;
        var middle = animation is not null && animation.AttackAnimationController.IsBowStringPulled()
            ? animation.RightPalmTransform.Position
            : (_posTop.Position + _posBottom.Position) / 2;
        // The three points are world positions, so the line has to read them as such.
        _lineRenderer.InWorld = true;
        _lineRenderer.Points.Clear();
        _lineRenderer.Points.AddRange(_posTop.Position, middle, _posBottom.Position);
    }
}
