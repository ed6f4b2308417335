namespace Murvel.Client.Home;

/// <summary>A piece of a wall.</summary>
public sealed class WallBuildingController : GredeableBuildingController;
