using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>A vibration as a row of steps.</summary>
public sealed class AndroidVibrationPatternDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Milliseconds of each step.</summary>
    public IReadOnlyList<int> Duration { get; } = node.GetIntList("duration");

    /// <summary>The strength of each step, from 0 to 255.</summary>
    public IReadOnlyList<int> Intensity { get; } = node.GetIntList("intensity");
}
