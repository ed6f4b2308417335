/*
 * Turns the speaker towards the target's current position, then passes the phrase to its speech
 * model.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a character turn to another and say a term.</summary>
public sealed class BrkCharacterPhraseTo : OwnerAttempt
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedString phrase = new();
    public NotifyHudType hudType;

    protected override bool Try(CharacterModel character)
    {
        // Checked first, so that without a listener the character neither turns nor speaks and the
        // task fails.
        if (target.Unwrap is not { } listener)
            return false;
        character.SetDirectionTo(listener.Position);
        character.SpeechModel.Say(phrase.Text(), hudType);
        return true;
    }
}
