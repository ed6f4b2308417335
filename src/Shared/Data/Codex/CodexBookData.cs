/*
 * Holds the records of one codex book by key, each a CodexRecordData or a type derived from it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Codex;

public sealed class CodexBookData
{
    [JsonName("codex_records")] public Dictionary<string, CodexRecordData> Records = [];
}
