using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A kind of button below an article.</summary>
public sealed class NewsButtonTypeDescription(RawNode node)
{
    public NewsButtonActionType Action { get; } = node.GetEnum<NewsButtonActionType>("action");

    public string Icon { get; } = node.GetAddress("icon");

    public string Text { get; } = node.GetTerm("text");

    /// <summary>It leads out of the game.</summary>
    public bool ShowUrlIcon => Action is NewsButtonActionType.Url or NewsButtonActionType.DevBlog or NewsButtonActionType.BrackmorHub;
}
