using Murvel.Client.Trees.Variables;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Loot;

/// <summary>Stores what is left to gather of a resource.</summary>
public sealed class BrkGetResourceObjectHealth : InstantAction
{
    public SharedBrkResourceObjectVariable owner = new();
    public SharedDouble outAmount = new();

    protected override bool Try() => outAmount.Store((double?)owner.Unwrap?.Amount);
}
