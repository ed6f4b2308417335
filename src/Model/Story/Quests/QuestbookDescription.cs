using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>How the quest book is shown.</summary>
public sealed class QuestbookDescription(RawNode node)
{
    public string Sprite { get; } = node.GetAddress("sprite");
}
