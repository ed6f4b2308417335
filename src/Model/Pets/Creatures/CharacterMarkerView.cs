/*
 * Holds the look of one marker, read from its design node while the object is built and fixed
 * afterwards. The constants give code the ids of particular markers, so an id renamed in the
 * design data needs the same change here.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A sign above a character that has something to say or to ask for.</summary>
public sealed class CharacterMarkerView(string id, RawNode node) : Description(id)
{
    /// <summary>
    /// Constants are copied into the assemblies that use them, so those need a rebuild when a value
    /// changes.
    /// </summary>
    public const string ConversationMarkerId = "conversation";
    public const string CommonQuestQuestionMarkerId = "common_quest_question";
    public const string CommonQuestQuestionTrackingMarkerId = "common_quest_question_tracking";
    public const string CommonQuestExclamationMarkerId = "common_quest_exclamation";
    public const string DailyQuestQuestionMarkerId = "daily_quest_question";
    public const string DailyQuestExclamationMarkerId = "daily_quest_exclamation";
    public const string QuestGiveStacksMarkerId = "quest_give_stacks";

    public string MinimapIcon { get; } = node.GetAddress("minimap_icon");
    public string Icon { get; } = node.GetAddress("icon");
    public string Prefab { get; } = node.GetAddress("prefab");
    public bool IsPositive { get; } = node.GetBool("is_positive");
}
