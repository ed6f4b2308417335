/*
 * Sets the dragging modifier on the character's move speed when switched on and removes it when
 * switched off.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Dragging a box, which is slow.</summary>
public sealed class DragboxState(DragboxStateDescription description, CharacterModel character, World world) : State
{
    protected override void OnActivate() => character.Stats.MoveSpeed.SetDragboxModifier(description.MoveSpeedModifier);
    protected override void OnDeactivate() => character.Stats.MoveSpeed.ResetDragboxModifier();
    /// <summary>
    /// Asked before a switch in either direction, so while the requirement is unmet the state stays
    /// as it is.
    /// </summary>
    protected override bool Check() => description.Requirement.Check(character, world);
}
