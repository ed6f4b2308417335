/*
 * Resolves the codex record, then the player's pet model for it, and compares that model's
 * RankCapacity with the number. A failure at either step goes through RejectRecord.
 */
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Compares the highest rank that a species may reach with a number.</summary>
public sealed class BrkTutorialCheckCodexPetRank : BrkConditional
{
    public SharedString codexRecordId = new();
    public SharedInt rank = new();
    public Ordering operation;

    /// <summary>
    /// An unknown id and a record of another kind are separate cases, so that the message tells
    /// them apart.
    /// </summary>
    protected override bool Holds() => Context.References.CodexRecords.Find(codexRecordId) switch
    {
        null => RejectRecord("wrong codex record id:", " is not exist"),
        PetCodexRecordDescription record => Context.Player.Codex.Pets.GetPetModel(record) is { } pet
            ? operation.Holds(pet.RankCapacity, rank.Value)
            : RejectRecord("pet model is null for codex record: "),
        _ => RejectRecord("codex record is not PetCodexRecordDescription: "),
    };

    /// <summary>
    /// Returns the result of Reject, so it can stand as a switch arm.
    /// </summary>
    private bool RejectRecord(string before, string after = "") =>
        this.Reject($"BehaviorDesigner: BrkTutorialCheckCodexPetRank {before}{codexRecordId.Value}{after}");
}
