/*
 * Saves whether a conversation has been finished; a new record starts unfinished.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Conversations;

public sealed class ConversationData
{
    [JsonName("finished")] public bool Finished;
}
