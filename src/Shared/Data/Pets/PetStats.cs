using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Pets of one skin, as they came and went.</summary>
public sealed class PetStats
{
    [JsonName("Total")] public int Total;

    /// <summary>Of the total.</summary>
    [JsonName("male")] public int Male;

    [JsonName("freed")] public int Freed;
    [JsonName("shiny")] public int Shiny;
    [JsonName("bred")] public int Bred;
}
