/*
 * Moves its scene object under the player's on Init and back under the former parent on Dispose,
 * and starts and ends the player's trigger along with it.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Holds what the scene hangs on the player, whatever the player looks like.</summary>
public sealed class PlayerCharacterAttachmentController : ControllerBase
{
    [Authored] private TriggerEntity? _triggerPlayerEntity;

    private SceneObject? _previousParent;

    public void Init(GameCharacterController player)
    {
        _previousParent = Owner.Parent;
        Owner.SetParent(player.Owner, keepWorld: false);
        _triggerPlayerEntity?.Init(player);
    }

    public void Dispose()
    {
        _triggerPlayerEntity?.Dispose();
        if (_previousParent is not null)
            Owner.SetParent(_previousParent, keepWorld: false);
        // Forgetting the parent keeps a second Dispose from moving the object again.
        _previousParent = null;
    }
}
