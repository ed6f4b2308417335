using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The looks of one target. Without a target in the template, that is the component of its kind on the same object.</summary>
public abstract class StateElement<TTarget, TStateInfo> : StateElementBase where TTarget : class where TStateInfo : StateInfo<TTarget>
{
    public TTarget? Target
    {
        get => field ?? OwnTarget();
        set;
    }

    public List<TStateInfo> States { get; set; } = [];

    public TStateInfo? Current => States.ElementAtOrDefault(State);

    /// <summary>Clamped to the states that exist, and applied even if it is the present one.</summary>
    [NotAuthored]
    public override int State
    {
        get => base.State;
        set
        {
            var state = Math.Clamp(value, 0, MaxState);
            ApplyStateToTarget(state);
            base.State = state;
        }
    }

    public override string StateName => Current?.Name ?? "";

    public override int MaxState => Math.Max(0, States.Count - 1);

    public TStateInfo? GetState(string stateName) => States.ElementAtOrDefault(GetStateIndex(stateName));

    public override int GetStateIndex(string stateName)
    {
        for (var i = 0; i < States.Count; i++)
        {
            if (States[i].Name == stateName)
                return i;
        }

        return -1;
    }

    public override void SetState(string stateName)
    {
        if (GetStateIndex(stateName) is >= 0 and var index)
            State = index;
    }

    public override void ApplyStateToTarget(int index)
    {
        if (Target is { } target)
            States.ElementAtOrDefault(index)?.Apply(target);
    }

    public override void ApplyStateToTarget(string stateName)
    {
        if (Target is { } target)
            ApplyStateToTarget(stateName, target);
    }

    /// <summary>Gives that look to another target.</summary>
    public void ApplyStateToTarget(string stateName, TTarget target) => GetState(stateName)?.Apply(target);

    public override void TakeTargetToState(int index)
    {
        if (Target is { } target)
            States.ElementAtOrDefault(index)?.Take(target);
    }

    public override void TakeTargetToState(string stateName)
    {
        if (Target is { } target)
            TakeTargetToState(stateName, target);
    }

    /// <summary>Makes another target's present look that of the state.</summary>
    public void TakeTargetToState(string stateName, TTarget target) => GetState(stateName)?.Take(target);

    private TTarget? OwnTarget() =>
        Owner as TTarget ?? Transform as TTarget ?? (Get<TTarget>() is { } found && !ReferenceEquals(found, this) ? found : null);
}
