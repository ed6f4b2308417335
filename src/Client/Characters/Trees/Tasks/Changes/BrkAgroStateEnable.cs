using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Marks the tree's own character as fighting, or not.</summary>
public sealed class BrkAgroStateEnable : InstantAction
{
    public SharedBool enable = new();

    protected override bool Try()
    {
        Context.Self?.States.Agro.Set(enable.Value);
        return Context.Self is not null;
    }
}
