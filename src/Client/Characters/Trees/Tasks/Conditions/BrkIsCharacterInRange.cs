/*
 * Measures from the first position it can get: the tree's own character, then the loot object,
 * then the behaviour object. With no such position or no character, it doesn't hold.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>The character is near what the tree runs on.</summary>
public sealed class BrkIsCharacterInRange : BrkConditional
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedFloat radius = new();

    protected override bool Holds() =>
        (Context.Self?.Position ?? Context.LootObjectController?.LootModel.Position
            ?? Context.BehaviourObjectController?.GetBehaviorObjectPosition()) is { } center
        && character.Unwrap?.Position.IsInRange(center, radius.Value) == true;
}
