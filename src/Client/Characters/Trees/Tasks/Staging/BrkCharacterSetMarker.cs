/*
 * Hands a key, a view and the removeOnDead choice to the character's marker controller.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Puts a marker over a character.</summary>
public sealed class BrkCharacterSetMarker : ControllerAction
{
    /// <summary>
    /// BrkCharacterRemoveMarker needs this same key to take the marker away.
    /// </summary>
    public SharedString markerKey = new();
    public SharedString markerViewId = new();
    public SharedBool removeOnDead = new();

    protected override void Apply(GameCharacterController controller) =>
        controller.CharacterMarker.SetCustomMarker(markerKey.Text(), markerViewId.Text(), removeOnDead.Value);
}
