/*
 * Remembers whether one conversation is finished; a fresh record says not.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ConversationData
{
    [JsonName("finished")] public bool Finished;
}
