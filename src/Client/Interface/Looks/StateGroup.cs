/*
 * Passes a state, by number or by name, on to its elements, which may be groups themselves. Only
 * the number is remembered here; names belong to the elements.
 */
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Switches the looks of several elements together.</summary>
public class StateGroup : StateElementBase
{
    public List<StateElementBase> Elements { get; set; } = [];

    /// <summary>Setting the present one again does nothing.</summary>
    [NotAuthored]
    public override int State
    {
        get => base.State;
        set
        {
            // Elements clamp again for themselves: with two and three looks, state 2 puts the
            // first on its last look, 1.
            var state = Math.Clamp(value, 0, MaxState);
            if (state == base.State)
                return;
            foreach (var element in Elements)
                element.State = state;
            base.State = state;
        }
    }

    /// <summary>
    /// The first element speaks for the group.
    /// </summary>
    public override string StateName => Elements.Count > 0 ? Elements[0].StateName : "";

    public override int MaxState
    {
        get
        {
            // Stays 0 without elements, which keeps State at 0.
            var max = 0;
            foreach (var element in Elements)
                max = Math.Max(max, element.MaxState);
            return max;
        }
    }

    public override int GetStateIndex(string stateName) => -1;

    /// <summary>
    /// Leaves the group's own State as it was, even though the elements may change theirs.
    /// </summary>
    public override void SetState(string stateName) => Elements.ForEach(element => element.SetState(stateName));

    public override void ApplyStateToTarget(int index) => Elements.ForEach(element => element.ApplyStateToTarget(index));

    public override void ApplyStateToTarget(string stateName) => Elements.ForEach(element => element.ApplyStateToTarget(stateName));

    public override void TakeTargetToState(int index) => Elements.ForEach(element => element.TakeTargetToState(index));

    public override void TakeTargetToState(string stateName) => Elements.ForEach(element => element.TakeTargetToState(stateName));
}
