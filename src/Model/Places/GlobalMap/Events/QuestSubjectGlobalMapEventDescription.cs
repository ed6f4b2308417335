/*
 * Ties an event to the quests listed in QuestIds: it may start while an active one has a related
 * subject, and takes its time from that quest. Nothing is remembered, so each answer follows the
 * quests' present state.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Stays for as long as a quest leads to its place.</summary>
[TypeKey<GlobalMapEventDescription>("quest_subject")]
public sealed class QuestSubjectGlobalMapEventDescription(string id, RawNode node, References references)
    : GlobalMapEventDescription(id, node, references)
{
    /// <summary>Quests add themselves here when they are linked.</summary>
    public List<string> QuestIds { get; } = [];

    public override bool IsPausable => false;

    /// <summary>
    /// Once no quest is found, working the time out anew gives 0, which lets the event run out.
    /// </summary>
    public override bool ShouldRecalculateTimer => true;

    public override bool Check(World world) => GetQuest(world) is not null;

    public override bool IsTimerVisible(World world) => GetQuest(world) is { } quest && IsTimed(quest);

    /// <summary>
    /// A quest activated at 1000 with a period of 600 leaves 400 seconds at 1200.
    /// </summary>
    public override double CalculateEventTime(GlobalMapLocationDescription location, World world) => GetQuest(world) switch
    {
        null => 0,
        var quest when IsTimed(quest) => quest.ActivateTs + quest.Description.ActivePeriod - world.TsNow.Now,
        _ => Endless,
    };

    /// <summary>
    /// If several quests fit, the first in QuestIds decides.
    /// </summary>
    public Quest? GetQuest(World world) => QuestIds
        .Select(world.QuestSystem.GetActiveQuest)
        .FirstOrDefault(quest => quest is not null && quest.Subjects.Any(subject => IsSubjectRelated(subject, quest.GetCurrentSubject())));

    private static bool IsSubjectRelated(QuestSubjectModel subject, QuestSubjectModel? current) =>
        subject == current || subject.Status != QuestSubjectStatus.None;

    /// <summary>
    /// A complete quest counts as untimed, so its event gets the endless time.
    /// </summary>
    private static bool IsTimed(Quest quest) => quest.Description.ActivePeriod > 0 && quest.Status != QuestStatus.Complete;
}
