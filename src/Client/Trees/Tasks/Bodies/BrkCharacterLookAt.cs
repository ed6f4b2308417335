/*
 * Turns the character towards the shared point, whose value is read when Apply runs.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Bodies;

/// <summary>Turns a character towards a point.</summary>
public sealed class BrkCharacterLookAt : OwnerAction
{
    public SharedVector3 point = new();

    protected override void Apply(CharacterModel character) => character.SetDirectionTo(point.Value);
}
