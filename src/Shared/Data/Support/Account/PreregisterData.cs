using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PreregisterData
{
    /// <summary>The reward for registering before the release was given.</summary>
    [JsonName("granted")] public bool Granted;
}
