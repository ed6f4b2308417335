/*
 * Maps string keys to codex records, typed by the base class so that PetCodexRecordData fits.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CodexBookData
{
    [JsonName("codex_records")] public Dictionary<string, CodexRecordData> Records = [];
}
