/*
 * Stores the player's character, reached through the context's world, so it throws when there is
 * no world.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Queries;

/// <summary>Stores the player's character.</summary>
public sealed class BrkGetPlayerCharacter : SimpleAction
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = Context.Player.Character;
}
