/*
 * Adds delta to the current skill points and sets the sum, so a negative delta takes points away.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives or takes skill points.</summary>
public sealed class BrkAddCharacterSkillPoints : OwnerAction
{
    public SharedFloat delta = new();

    protected override void Apply(CharacterModel character) =>
        character.Stats.SkillPoint.SetAmount(character.Stats.SkillPoint.Amount + delta.Value);
}
