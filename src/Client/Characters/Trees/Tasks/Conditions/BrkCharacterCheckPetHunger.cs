/*
 * Compares the pet's hunger stat, as a percentage value, with the given limit in the direction
 * that operation selects.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Compares how well fed a pet is with a share.</summary>
public sealed class BrkCharacterCheckPetHunger : OwnerCondition
{
    public Operation operation;
    public SharedFloat percent = new();

    public enum Operation
    {
        LessThan,
        GreaterThan,
    }

    /// <summary>
    /// Both comparisons are strict, so a value equal to the limit satisfies neither.
    /// </summary>
    protected override bool Holds(CharacterModel character) => operation switch
    {
        Operation.LessThan => character.Stats.PetHunger.Percent < percent.Value,
        Operation.GreaterThan => character.Stats.PetHunger.Percent > percent.Value,
        _ => false,
    };
}
