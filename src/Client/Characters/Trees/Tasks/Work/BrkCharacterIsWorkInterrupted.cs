using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Something has happened for which a pet leaves its present job.</summary>
public sealed class BrkCharacterIsWorkInterrupted : OwnerCondition
{
    protected override bool Holds(CharacterModel character) =>
        character.Worker is { } worker ? worker.IsWorkInterrupted : WorkerTask.Reject(this, character);
}
