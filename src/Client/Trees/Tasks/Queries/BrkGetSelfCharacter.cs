using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Queries;

/// <summary>Stores the character that the tree runs on.</summary>
public sealed class BrkGetSelfCharacter : InstantAction
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override bool Try() => storeResult.Store(Context.Self);
}
