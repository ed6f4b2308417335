/*
 * Holds one line of a conversation and settles who speaks it while it is built. Lines must
 * therefore be built in order: ConversationDescription passes its own speaker to the first and the
 * previous line's speaker to each later one.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One speech. Unless it names a speaker, the one before goes on.</summary>
public sealed class ConversationLine(RawNode node, AvatarViewDescription? previousSpeaker, References references)
{
    /// <summary>
    /// Null only if neither this line, an earlier one nor the conversation names a speaker.
    /// </summary>
    public AvatarViewDescription? AvatarView { get; } = references.AvatarsView.GetOptional(node, "avatar_view_id") ?? previousSpeaker;
    public string LocalizationId { get; } = node.GetTerm("localization_id");
    public string AnimationId { get; } = node.GetString("animation_id");
    public string PortraitEmotion { get; } = node.GetString("portrait_emotion");
    public string PortraitOverride { get; } = node.GetAddress("portrait_override");
}
