using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AIChatData
{
    /// <summary>Time of the player's last question, by avatar id.</summary>
    [JsonName("last_chat_ts")] public Dictionary<string, double> LastChatTs = [];
}
