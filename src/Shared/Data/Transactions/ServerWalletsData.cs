using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Transactions;

public sealed class ServerWalletsData
{
    /// <summary>As the server last reported it.</summary>
    [JsonName("gold")] public int Gold;
}
