/*
 * Extends the use listener so that a CharacterModel passed with the event lands in sender. With
 * instantRegister true, listening starts in OnAwake and goes on after a received use.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Also stores who has used the object.</summary>
public sealed class BrkHasReceivedUseActionFrom : BrkHasReceivedUseAction
{
    public SharedBrkCharacterModelVariable sender = new();
    public SharedBool instantRegister = new();

    protected override bool AlwaysListens => instantRegister.Value;

    protected override void Receive(object? user)
    {
        base.Receive(user);
        if (!sender.IsNone && user is CharacterModel character)
            sender.Unwrap = character;
    }
}
