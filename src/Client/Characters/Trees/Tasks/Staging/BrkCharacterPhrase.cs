/*
 * Passes the phrase's text and the hudType to the speech model of the character that Apply
 * receives.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a character say a term.</summary>
public sealed class BrkCharacterPhrase : OwnerAction
{
    public SharedString phrase = new();
    public NotifyHudType hudType;

    protected override void Apply(CharacterModel character) => character.SpeechModel.Say(phrase.Text(), hudType);
}
