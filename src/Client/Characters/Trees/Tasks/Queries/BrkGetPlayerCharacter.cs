/*
 * Assigns the player's character directly to the shared variable and, being a SimpleAction,
 * reports success.
 */
namespace Murvel.Client.Characters;

/// <summary>Stores the player's character.</summary>
public sealed class BrkGetPlayerCharacter : SimpleAction
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = Context.Player.Character;
}
