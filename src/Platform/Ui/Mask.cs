using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Cuts off what its children draw outside this rectangle, and keeps pointers from it.</summary>
public sealed class Mask : Component
{
    /// <summary>Pixels beyond this rectangle that are still drawn, so that the frame around a list's first row isn't cut.</summary>
    public float Slack { get; set; }
}
