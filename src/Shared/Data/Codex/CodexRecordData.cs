/*
 * Serves as the common base of codex records and has no fields of its own.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Codex;

/// <summary>
/// Ties the name codex_pet to PetCodexRecordData, so changing the name affects stored pet records.
/// </summary>
[JsonInclude("codex_pet", typeof(PetCodexRecordData))]
public class CodexRecordData;
