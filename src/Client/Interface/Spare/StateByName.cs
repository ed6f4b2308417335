/*
 * Apply hands the stored name to the target element's SetState, and Take stores the name of the
 * state that element is in.
 */
namespace Murvel.Client.Interface;

/// <summary>Sets another element's state by its name.</summary>
public sealed class StateByName : StateElement<StateElementBase, StateNameInfo>;

public sealed class StateNameInfo : StateInfo<StateElementBase>
{
    public string StateName { get; set; } = "";

    public override void Apply(StateElementBase target) => target.SetState(StateName);

    public override void Take(StateElementBase target) => StateName = target.StateName;
}
