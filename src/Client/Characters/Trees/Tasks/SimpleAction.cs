/*
 * Seals Try so that it runs Apply and then returns true; subclasses supply only the effect.
 */
namespace Murvel.Client.Characters;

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
