using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A shuffled bag: values are drawn from its end without being put back.</summary>
public sealed class KarmicDiceData
{
    [JsonName("table")] public List<int> Table = [];
}
