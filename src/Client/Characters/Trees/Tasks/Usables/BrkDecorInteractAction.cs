using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Lets a piece of decor do its one thing.</summary>
public sealed class BrkDecorInteractAction : InstantAction
{
    public SharedBrkUseTargetVariable owner = new();

    protected override bool Try()
    {
        (owner.Unwrap as IDecorInteract)?.DoAction();
        return owner.Unwrap is IDecorInteract;
    }
}
