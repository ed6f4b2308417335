/*
 * Runs up to two tests on a worker's current and advised work, each switched on by its own flag;
 * with both flags off, having a worker is enough.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Compares a pet's work with what the planner advises.</summary>
public sealed class BrkCharacterCheckMasterMindAdvice : OwnerCondition
{
    public bool checkAdviceIsDifferent;
    public bool checkCurrentWorkIsFromAdvice;

    protected override bool Holds(CharacterModel character)
    {
        if (character.Worker is not { } worker)
            return WorkerTask.Reject(this, character);
        // The same work in another building counts as different.
        var differs = worker.AdviceWorkDescription != worker.CurrentWorkDescription
            || worker.AdviceWorkBuilding != worker.CurrentWorkBuilding;
        return (differs || !checkAdviceIsDifferent) && (worker.IsCurrentWorkFromAdvice || !checkCurrentWorkIsFromAdvice);
    }
}
