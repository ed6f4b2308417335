namespace Murvel.Client.Characters;

/// <summary>Copies a chest, or the lack of one.</summary>
public sealed class BrkSetLootObject : SimpleAction
{
    public SharedBrkLootObjectVariable source = new();
    public SharedBrkLootObjectVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = source.Unwrap;
}
