namespace Murvel.Client.Characters;

/// <summary>Stores the chest that the tree runs on.</summary>
public sealed class BrkGetSelfLootObject : SimpleAction
{
    public SharedBrkLootObjectVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = Context.LootObjectController?.LootModel;
}
