/*
 * Maps animator events to the character's interaction state: Check tests the event that happened
 * against three authored masks and passes the first match to the low-level controller.
 */
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Tells a decoration how far the character is in using it.</summary>
public sealed class SetInteractionStateBehaviour : AnimStateEventBehaviour
{
    [Authored] private CustomAnimStateEvent _setInteractionActive;
    [Authored] private CustomAnimStateEvent _setInteractionInTransition;
    [Authored] private CustomAnimStateEvent _setInteractionInactive;

    protected override void Check(CharacterAnimatorController controller, CustomAnimStateEvent happened)
    {
        // The order decides when one event is in several masks: Active wins over InTransition, and
        // that over Inactive. An event in none changes nothing.
        if ((_setInteractionActive & happened) != 0)
            controller.LowLevel.SetInteractionActive(InteractionState.Active);
        else if ((_setInteractionInTransition & happened) != 0)
            controller.LowLevel.SetInteractionActive(InteractionState.InTransition);
        else if ((_setInteractionInactive & happened) != 0)
            controller.LowLevel.SetInteractionActive(InteractionState.Inactive);
    }
}
