using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Makes the tree's own character drunk, or sober.</summary>
public sealed class BrkDrunkStateEnable : InstantAction
{
    public SharedBool enable = new();

    protected override bool Try()
    {
        Context.Self?.Drunk.Set(enable.Value);
        return Context.Self is not null;
    }
}
