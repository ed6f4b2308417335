/*
 * Writes value under triggerId in the current location's TargetTriggers, where
 * BrkCheckTargetTrigger looks it up; an empty id fails and writes nothing.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Sets one of the location's saved switches.</summary>
public sealed class BrkSetTargetTrigger : InstantAction
{
    public SharedString triggerId = new();
    public SharedBool value = new();

    protected override bool Try()
    {
        if (triggerId.IsEmpty())
            return false;
        Context.Location.TargetTriggers.Set(triggerId.Text(), value.Value);
        return true;
    }
}
