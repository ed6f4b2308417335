using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[JsonInclude("codex_pet", typeof(PetCodexRecordData))]
public class CodexRecordData;
