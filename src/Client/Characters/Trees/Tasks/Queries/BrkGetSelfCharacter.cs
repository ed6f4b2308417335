namespace Murvel.Client.Characters;

/// <summary>Stores the character that the tree runs on.</summary>
public sealed class BrkGetSelfCharacter : InstantAction
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override bool Try() => storeResult.Store(Context.Self);
}
