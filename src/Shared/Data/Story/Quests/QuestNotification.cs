/*
 * Notices that QuestData stores as plain integers, so the numbers must stay fixed.
 */
namespace Murvel.Shared.Data;

public enum QuestNotification
{
    None = 0,
    Started = 1,
    Updated = 2,
    Finished = 3,
    Canceled = 4,
    Expired = 5,
}
