using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Something with several authored looks, one of which is chosen by its number or its name.</summary>
public abstract class StateElementBase : Component
{
    [NotAuthored]
    public virtual int State { get; set; }

    public abstract string StateName { get; }

    public abstract int MaxState { get; }

    /// <summary>An unknown name changes nothing.</summary>
    public abstract void SetState(string stateName);

    /// <summary>-1 for an unknown name.</summary>
    public abstract int GetStateIndex(string stateName);

    /// <summary>Gives the target that look without changing <see cref="State"/>.</summary>
    public abstract void ApplyStateToTarget(int index);

    public abstract void ApplyStateToTarget(string stateName);

    /// <summary>Makes the target's present look that of a state.</summary>
    public abstract void TakeTargetToState(int index);

    public abstract void TakeTargetToState(string stateName);
}
