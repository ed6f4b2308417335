namespace Murvel.Model.Pets;

/// <summary>How a catch turns out.</summary>
public enum CatchResult
{
    /// <summary>Nothing speaks against the catch, and it is not yet rolled.</summary>
    Undefined,
    Success,
    Miss,

    /// <summary>The player or the target is dead, or another catch is under way.</summary>
    TargetIsDead,
    FailByLowPlayerLevel,
    FailByCatchPower,
    FailByCatchPrevented,
    FailByFullPetVault,
    FailByNoPetSkin,
    FailByCatchImmune,
}
