using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Cuts off what its children draw outside this rectangle, and keeps pointers from it.</summary>
public sealed class Mask : Component;
