/*
 * Builds all three outcomes from one check, whether one character's element is effective against
 * the other's.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Tells how the owner's element fares against the target's.</summary>
public sealed class BrkCompareCharactersElements : OwnerAttempt
{
    public SharedBrkCharacterModelVariable target = new();
    public Effectiveness effectiveness;

    public enum Effectiveness
    {
        Effective,
        Ineffective,
        Equal,
    }

    /// <summary>
    /// Ineffective is the same check with the sides swapped. Equal means that neither beats the
    /// other, so it also holds if both lack an element.
    /// </summary>
    protected override bool Try(CharacterModel character) => target.Unwrap is { } other && effectiveness switch
    {
        Effectiveness.Effective => Beats(character, other),
        Effectiveness.Ineffective => Beats(other, character),
        Effectiveness.Equal => !Beats(character, other) && !Beats(other, character),
        _ => false,
    };

    /// <summary>
    /// Without an element the first character beats nobody, since null is not true.
    /// </summary>
    private static bool Beats(CharacterModel one, CharacterModel other) =>
        one.AvatarDescription.Element?.CheckEffectiveVs(other.AvatarDescription.Element) == true;
}
