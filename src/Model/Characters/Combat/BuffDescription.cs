using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A notice that the buff panel lists until a fixed time.</summary>
public sealed class BuffDescription(string id, RawNode node) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");

    /// <summary>Its text has a placeholder for the remaining time.</summary>
    public string Description { get; } = node.GetTerm("description");

    public double EndTs { get; } = node.GetDouble("end_ts");
    public string Image { get; } = node.GetAddress("image");

    public bool IsRunning(double now) => EndTs >= now;
}
