namespace Murvel.Client.Characters;

/// <summary>Copies a character, or the lack of one.</summary>
public sealed class BrkSetCharacter : SimpleAction
{
    public SharedBrkCharacterModelVariable source = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = source.Unwrap;
}
