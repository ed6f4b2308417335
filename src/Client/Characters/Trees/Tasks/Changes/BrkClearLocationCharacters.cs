/*
 * Takes each character present in the location and removes it when its avatar id or its behaviour
 * id is listed; one match is enough.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Removes all characters of some types or behaviours from the location.</summary>
public sealed class BrkClearLocationCharacters : SimpleAction
{
    public SharedStringList avatars = new();
    public SharedStringList behaviours = new();

    protected override void Apply()
    {
        // ToArray makes a copy, so removals can't disturb the loop.
        foreach (var character in Context.Location.Characters.GetValues().ToArray())
        {
            if (avatars.Contains(character.AvatarId) || behaviours.Contains(character.GetBehaviourImmutable()?.Id))
                Context.RemoveFromLocation(character);
        }
    }
}
