/*
 * Apply assigns the stored number to the target element's State, and Take reads the number which
 * that element has now.
 */
namespace Murvel.Client.Interface;

/// <summary>Sets another element's state by its number.</summary>
public sealed class StateIndex : StateElement<StateElementBase, StateIndexInfo>;

public sealed class StateIndexInfo : StateInfo<StateElementBase>
{
    public int State { get; set; }

    public override void Apply(StateElementBase target) => target.State = State;

    public override void Take(StateElementBase target) => State = target.State;
}
