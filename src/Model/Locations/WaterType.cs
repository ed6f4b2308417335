namespace Murvel.Model.Locations;

/// <summary>What the water of a location is like.</summary>
public enum WaterType { Regular, Swamp }
