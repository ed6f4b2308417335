using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The target stands in the owner's visible field of view.</summary>
public sealed class BrkIsCharacterInSightRaycast : PairCondition
{
    protected override bool Holds(CharacterModel character, CharacterModel other) =>
        Context.ControllerOf(character)?.VisionOfSightController?.IsVisionInSight(other.Position, true) == true;
}
