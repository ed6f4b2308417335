/*
 * Passes only while unwrapping the shared variable yields null at the moment of the check.
 */
namespace Murvel.Client.Characters;

/// <summary>The variable holds nobody.</summary>
public sealed class BrkIsCharacterNull : BrkConditional
{
    public SharedBrkCharacterModelVariable character = new();

    protected override bool Holds() => character.Unwrap is null;
}
