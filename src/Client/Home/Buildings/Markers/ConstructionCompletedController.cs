namespace Murvel.Client.Home;

/// <summary>Marks a site that is done and waits for the player.</summary>
public sealed class ConstructionCompletedController : BuildingHud;
