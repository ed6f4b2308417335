using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Loot;

/// <summary>Copies a resource, or the lack of one.</summary>
public sealed class BrkSetResourceObject : SimpleAction
{
    public SharedBrkResourceObjectVariable source = new();
    public SharedBrkResourceObjectVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = source.Unwrap;
}
