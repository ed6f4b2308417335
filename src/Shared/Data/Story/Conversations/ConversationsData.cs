/*
 * Looks up conversation records by string key, starting with none.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ConversationsData
{
    [JsonName("items")] public Dictionary<string, ConversationData> Items = [];
}
