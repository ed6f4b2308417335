using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Stores a set of named values, and can give them to the tree's variables of the same names.</summary>
public abstract class SelectStateTask : InstantAction
{
    public SharedBrkSessionStateVariable storeResult = new();
    public bool readAllValues;

    protected sealed override bool Try()
    {
        if (Select() is not { } state)
            return false;
        storeResult.Unwrap = state;
        if (readAllValues)
            this.InitDeclaredVariablesFromStorage(state);
        return true;
    }

    protected abstract SessionState? Select();
}
