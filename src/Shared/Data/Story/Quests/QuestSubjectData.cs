/*
 * Progress on one quest subject, matched to the quest's design by its position in
 * QuestData.Subjects.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class QuestSubjectData
{
    [JsonName("is_complete")] public bool IsComplete;
    [JsonName("is_canceled")] public bool IsCanceled;
    [JsonName("progress_amount")] public int ProgressAmount;
}
