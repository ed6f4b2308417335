namespace Murvel.Client.Home;

/// <summary>A piece of a wall: it stands in the way, and nobody uses it.</summary>
public sealed class WallBuildingController : GredeableBuildingController;
