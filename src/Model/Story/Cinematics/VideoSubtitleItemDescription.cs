using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A subtitle, and the seconds of the video in which it is shown.</summary>
public sealed class VideoSubtitleItemDescription(RawNode node)
{
    public string Text { get; } = node.GetTerm("text");

    public double StartTime { get; } = node.GetDouble("start_time");

    public double EndTime { get; } = node.GetDouble("end_time");
}
