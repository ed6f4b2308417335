/*
 * Reads the point when Apply runs and hands it to the character's SetDirectionTo.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Turns a character towards a point.</summary>
public sealed class BrkCharacterLookAt : OwnerAction
{
    public SharedVector3 point = new();

    protected override void Apply(CharacterModel character) => character.SetDirectionTo(point.Value);
}
