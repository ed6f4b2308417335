/*
 * Reads the settings shared by all quests from one node when it is constructed, and answers
 * lookups from them afterwards. Messages and sounds are found by the kind of notification, icons
 * and the choice to announce by the quest's category. QuestSystem consults it when it creates,
 * starts and announces quests.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>What holds for all quests: the first ones, how they are announced, and the texts of a board.</summary>
public sealed class QuestSystemDescription(RawNode node, References references)
{
    /// <summary>
    /// Letter case doesn't matter, but a name that QuestCategory lacks makes Enum.Parse throw, so
    /// the description can't be built.
    /// </summary>
    private readonly HashSet<QuestCategory> _notifiedCategories =
        [.. node.GetStringList("quest_categories_to_notify_subjects").Select(name => Enum.Parse<QuestCategory>(name, ignoreCase: true))];

    private readonly string _mainQuestIcon = node.GetAddress("main_quest_notification_icon");
    private readonly string _sideQuestIcon = node.GetAddress("side_quest_notification_icon");

    /// <summary>
    /// A kind without an entry yields the default tuple in the two getters below, so both its
    /// message and its sound are null.
    /// </summary>
    private readonly Dictionary<QuestNotification, (string Message, AudioView? Sound)> _notifications = new()
    {
        [QuestNotification.Started] = ReadNotification(node, "start", references),
        [QuestNotification.Updated] = ReadNotification(node, "update", references),
        [QuestNotification.Finished] = ReadNotification(node, "complete", references),
        [QuestNotification.Canceled] = ReadNotification(node, "cancel", references),
        [QuestNotification.Expired] = ReadNotification(node, "expire", references),
    };

    /// <summary>
    /// Not fixed after loading: QuestSystem.CreateQuest adds or replaces entries for quests written
    /// during play. Saved quests whose id is missing here are dropped when QuestSystem is
    /// constructed.
    /// </summary>
    public Descriptions<QuestDescription> Quests { get; } = references.QuestDescriptions;

    /// <summary>Started on entering a location, until the hard tutorial is complete.</summary>
    public IReadOnlyList<string> InitialTutorialQuests { get; } = node.GetIds<QuestDescription>("initial_tutorial_quests");

    public string QuestBoardHeader { get; } = node.GetTerm("quest_board_header");

    public string QuestBoardDescription { get; } = node.GetTerm("quest_board_description");

    public string QuestBoardDescriptionOnlyVip { get; } = node.GetTerm("quest_board_description_only_vip");

    public string PlayerNoteIcon { get; } = node.GetAddress("player_note_icon");

    public int MaxPlayerNotes { get; } = node.GetInt("max_player_notes");

    public AudioView? GetNotificationSound(QuestNotification notification) => _notifications.GetValueOrDefault(notification).Sound;

    public string? GetNotificationMessage(QuestNotification notification) => _notifications.GetValueOrDefault(notification).Message;

    /// <summary>
    /// Main and Side share one icon, and Daily takes the other; null means that the category has
    /// none.
    /// </summary>
    public string? GetNotificationIcon(QuestCategory category) => category switch
    {
        QuestCategory.Main or QuestCategory.Side => _mainQuestIcon,
        QuestCategory.Daily => _sideQuestIcon,
        _ => null,
    };

    public bool IsNotifySubjectsUpdate(QuestCategory category) => _notifiedCategories.Contains(category);

    public bool IsNotifyWhenStarted(QuestCategory category) => IsNotifySubjectsUpdate(category);

    /// <summary>
    /// The name becomes part of the keys: "start" reads quest_start_message and quest_start_sound.
    /// It is static because field initializers can't call instance methods.
    /// </summary>
    private static (string, AudioView?) ReadNotification(RawNode node, string name, References references) => (
        node.GetTerm($"quest_{name}_message"),
        references.AudioViews.GetByKeyIfContains(node.TryGetNode($"quest_{name}_sound"), "sound_id"));
}
