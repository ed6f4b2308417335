namespace Murvel.Model.Pets;

/// <summary>The chance of a catch, from 0 to 1, with its outcome and, once it is decided, its animation.</summary>
public readonly record struct CatchChance(float Chance, CatchResult Result, CatchProcessInstruction? Instruction = null)
{
    /// <summary>Whether the catch was impossible from the start.</summary>
    public bool IsErrorResult => Result >= CatchResult.FailByLowPlayerLevel;
}
