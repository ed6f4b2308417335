/*
 * Removes a custom marker by its key, which must match the one given to BrkCharacterSetMarker.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Takes a marker away again.</summary>
public sealed class BrkCharacterRemoveMarker : ControllerAction
{
    public SharedString markerKey = new();

    protected override void Apply(GameCharacterController controller) => controller.CharacterMarker.RemoveCustomMarker(markerKey.Text());
}
