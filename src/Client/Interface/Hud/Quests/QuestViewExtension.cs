using Murvel.Model.Story;

namespace Murvel.Client.Interface;

public static class QuestViewExtension
{
    /// <summary>What a notice of a quest lists: what has just happened, and what is left to do.</summary>
    public static IEnumerable<QuestSubjectModel> SubjectsToAnnounce(this Quest quest)
    {
        var last = quest.GetLastUpdatedSubject();
        return quest.Subjects.Where(subject => subject == last || subject is { IsSubscribed: true, IsComplete: false });
    }
}
