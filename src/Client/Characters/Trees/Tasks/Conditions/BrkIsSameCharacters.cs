/*
 * Compares the two unwrapped characters, but the first must hold somebody, so two empty variables
 * do not count as the same.
 */
namespace Murvel.Client.Characters;

/// <summary>Both variables hold the same character.</summary>
public sealed class BrkIsSameCharacters : BrkConditional
{
    public SharedBrkCharacterModelVariable character1 = new();
    public SharedBrkCharacterModelVariable character2 = new();

    protected override bool Holds() => character1.Unwrap is { } character && character == character2.Unwrap;
}
