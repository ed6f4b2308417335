using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Characters;

/// <summary>The owner's rule towards the target has this flag.</summary>
public sealed class BrkIsCharacterRelation : PairCondition
{
    public SharedString relationRuleKey = new();

    protected override bool Holds(CharacterModel character, CharacterModel other) =>
        character.GetRelationTo(other).DescriptionNode.GetBool(relationRuleKey.Text());
}
