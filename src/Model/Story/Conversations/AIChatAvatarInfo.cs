/*
 * Reads from one design node what a character says and plays at each step of a question: greeting,
 * waiting, error and used-up quota. AIChatSettingsDescription builds one per entry and hands it
 * out by character.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The stock phrases and gestures of a character that answers questions.</summary>
public sealed class AIChatAvatarInfo(RawNode node)
{
    /// <summary>
    /// The key under which AIChatSettingsDescription stores this entry, so of two entries with the
    /// same id the later one replaces the earlier.
    /// </summary>
    public string AvatarViewId { get; } = node.GetId<AvatarViewDescription>("avatar_view_id");
    public bool RotateOnConversation { get; } = node.GetBool("rotate_on_conversation");
    public string AnimationOnLoading { get; } = node.GetString("animation_on_loading");
    public string AnimationOnError { get; } = node.GetString("animation_on_error");
    public string FirstWelcomeText { get; } = node.GetTerm("first_welcome_text");
    public string ReturnWelcomeText { get; } = node.GetTerm("return_welcome_text");
    public string RequestLimitText { get; } = node.GetTerm("request_limit_text");
    public string ResponseWaitingText { get; } = node.GetTerm("response_waiting_text");
    public string ResponseErrorText { get; } = node.GetTerm("response_error_text");
}
