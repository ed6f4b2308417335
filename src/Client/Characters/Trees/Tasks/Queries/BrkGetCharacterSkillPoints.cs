/*
 * Copies the current amount of skill points into the shared variable, cast to float because that
 * is what the variable holds.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's skill points.</summary>
public sealed class BrkGetCharacterSkillPoints : OwnerAction
{
    public SharedFloat skillPoints = new();

    protected override void Apply(CharacterModel character) => skillPoints.Value = (float)character.Stats.SkillPoint.Amount;
}
