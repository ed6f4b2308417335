using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerWalletsData
{
    /// <summary>As the server last reported it.</summary>
    [JsonName("gold")] public int Gold;

    /// <summary>What each payment that the server hasn't confirmed was for, by the id of its transaction.</summary>
    [JsonName("open_payments")] public Dictionary<string, string> OpenPayments = [];
}
