namespace Murvel.Client.Minimap;

/// <summary>From back to front.</summary>
public enum MinimapLayer { Resources, Buildings, BuildingPictures, Places, Characters, Player }
