namespace Murvel.Client.Characters;

/// <summary>Tells the issuer when the character has reached the object.</summary>
public class CallbackCharacterCommandTarget : UseEntryCharacterCommandTarget
{
    public Action? Callback { get; set; }

    protected override void Use(GameCharacterController owner)
    {
        var callback = Callback;
        Callback = null;
        callback?.Invoke();
    }
}
