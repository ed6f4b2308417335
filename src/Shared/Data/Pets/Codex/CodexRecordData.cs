using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public partial class CodexRecordData;
