/*
 * Finds a dissolve controller on the chosen object and calls the one of its four methods that
 * action names.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Lets a use target, or else the tree's own object, dissolve or appear.</summary>
public sealed class BrkNoiseDissolveAction : InstantAction
{
    public SharedBrkUseTargetVariable target = new();
    public NoiseDissolveAction action;

    public enum NoiseDissolveAction
    {
        Show,
        ShowInstantly,
        Hide,
        HideInstantly,
    }

    protected override bool Try()
    {
        // The tree's object steps in only when the target is no component. A target component
        // without a dissolve controller is rejected, not replaced.
        if ((target.Unwrap as Component ?? Owner)?.Get<NoiseDissolveController>() is not { } dissolve)
            return this.Reject("BehaviorDesigner: BrkNoiseDissolveAction require NoiseDissolveController to call its actions");

        // HideInstantly has no case of its own and falls to the last one.
        Action change = action switch
        {
            NoiseDissolveAction.Show => dissolve.ShowObject,
            NoiseDissolveAction.ShowInstantly => dissolve.ShowObjectInstantly,
            NoiseDissolveAction.Hide => dissolve.HideObject,
            _ => dissolve.HideObjectInstantly,
        };
        change();
        return true;
    }
}
