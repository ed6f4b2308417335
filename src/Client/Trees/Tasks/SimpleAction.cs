/*
 * Seals Try to run Apply and then return true, so only an exception prevents success.
 */
namespace Murvel.Client.Trees.Tasks;

/// <summary>Can't fail.</summary>
public abstract class SimpleAction : InstantAction
{
    protected sealed override bool Try()
    {
        Apply();
        return true;
    }

    protected abstract void Apply();
}
