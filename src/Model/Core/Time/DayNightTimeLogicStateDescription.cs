using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A phase of the day that the rules know; it lasts until the next one's hour.</summary>
public sealed class DayNightTimeLogicStateDescription(string id, RawNode node) : Description(id), IDayPhase
{
    public int SinceLogicalHour { get; } = node.GetInt("since_logical");

    public ViewTexts View { get; } = new(node.TryGetNode("view"));

    public sealed class ViewTexts(RawNode node)
    {
        public string TooltipPropertyValue { get; } = node.GetTerm("tooltip_property_value");

        public string TooltipValueIcon { get; } = node.GetAddress("tooltip_value_icon");

        public string TooltipAvatarDescription { get; } = node.GetTerm("tooltip_avatar_description");
    }
}
