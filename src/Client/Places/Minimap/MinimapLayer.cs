namespace Murvel.Client.Places;

/// <summary>From back to front.</summary>
public enum MinimapLayer { Resources, Buildings, BuildingPictures, Places, Characters, Player }
