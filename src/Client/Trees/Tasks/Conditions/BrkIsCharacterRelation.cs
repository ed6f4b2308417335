using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The owner's rule towards the target has this flag.</summary>
public sealed class BrkIsCharacterRelation : PairCondition
{
    public SharedString relationRuleKey = new();

    protected override bool Holds(CharacterModel character, CharacterModel other) =>
        character.GetRelationTo(other).DescriptionNode.GetBool(relationRuleKey.Text());
}
