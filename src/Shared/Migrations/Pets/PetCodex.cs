using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Pets;

/// <summary>The codex remembers each kind of pet under the id that its pets have as "proto_pet_id".</summary>
internal static class PetCodex
{
    /// <summary>The codex records of a player, made when there are none.</summary>
    public static RawNode Records(RawNode player) => player.TryGetNode("codex_book").GetOrCreateNode("codex_records");

    /// <summary>The record of a kind of pet, made when there is none.</summary>
    public static RawNode PetCodexRecord(RawNode codexRecords, string codexRecordId)
    {
        if (!codexRecords.ContainsKey(codexRecordId))
            codexRecords[codexRecordId] = new RawNode { ["_t"] = "codex_pet" };
        return codexRecords.GetNode(codexRecordId);
    }

    /// <summary>What a record counts, made when it counts nothing yet.</summary>
    public static RawNode CodexPetStatistics(RawNode codexRecord) => codexRecord.GetOrCreateNode("codex_pet_statistics");
}
