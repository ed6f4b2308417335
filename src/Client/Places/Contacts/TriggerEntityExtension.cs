using Murvel.Client.Characters;

namespace Murvel.Client.Places;

public static class TriggerEntityExtension
{
    /// <summary>The player's body, if this is its entity.</summary>
    public static GameCharacterController? Player(this TriggerEntity entity) =>
        entity.EntityOwner is GameCharacterController { Model.IsPlayer: true } player ? player : null;
}
