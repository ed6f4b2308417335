using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Removes something from the location, and empties its variable.</summary>
public abstract class RemovalTask : InstantAction
{
    protected bool Remove<T>(SharedBrkVariable<T> variable) where T : LocationObjectModel
    {
        if (variable.Unwrap is not { } item)
            return false;
        Context.RemoveFromLocation(item);
        variable.Unwrap = null;
        return true;
    }
}
