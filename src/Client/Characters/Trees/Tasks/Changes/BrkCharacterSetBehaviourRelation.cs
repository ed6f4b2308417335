/*
 * Looks a relation up and passes it to the character along with the remember flag.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Changes whose side a character is on.</summary>
public sealed class BrkCharacterSetBehaviourRelation : OwnerAction
{
    public SharedString behaviourRelationId = new();
    public SharedBool remember = new();

    /// <summary>
    /// The id is the key into the relations, so it has to name one of them.
    /// </summary>
    protected override void Apply(CharacterModel character) =>
        character.SetBehaviourRelation(Context.References.BehaviourRelations.Relations[behaviourRelationId.Value], remember.Value);
}
