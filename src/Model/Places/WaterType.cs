namespace Murvel.Model.Places;

/// <summary>What the water of a location is like.</summary>
public enum WaterType { Regular, Swamp }
