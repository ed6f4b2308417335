using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores what is left to gather of a resource.</summary>
public sealed class BrkGetResourceObjectHealth : InstantAction
{
    public SharedBrkResourceObjectVariable owner = new();
    public SharedDouble outAmount = new();

    protected override bool Try() => outAmount.Store((double?)owner.Unwrap?.Amount);
}
